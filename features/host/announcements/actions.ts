import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { AnnounceBannerActionTypes } from '@/constants/enums';
import { attempt } from '@/core/errors';
import { openAppSettings } from '@/core/utils/device';
import { openUrlWithInAppBrowser } from '@/core/utils/openUrl';
import { batteryOptimization } from '@/platform/kits/batteryOptimization';
import type { HostAnnouncement } from './announcement';

export type RemoveItem = (id: HostAnnouncement['id']) => void;

export const eventPropertiesOf = ({ id, announcementType }: HostAnnouncement) => ({
  [AnalyticsConstants.SCREEN_NAME]: AnalyticsConstants.HOST_HOME_SCREEN,
  [AnalyticsConstants.ANNOUNCEMENT_ID]: id,
  [AnalyticsConstants.ANNOUNCEMENT_TYPE]: announcementType,
});

export async function handleAction(
  { id, action, inAppWebView }: HostAnnouncement,
  removeItem: RemoveItem,
): Promise<void> {
  const open = (kind: string) =>
    action.value
      ? openUrlWithInAppBrowser(action.value, inAppWebView)
      : console.warn(`No value provided for ${kind}`);

  switch (action.type) {
    case AnnounceBannerActionTypes.ExternalLink:
      return open('external link');
    case AnnounceBannerActionTypes.InternalDeeplink:
      return open('internal deeplink');
    case AnnounceBannerActionTypes.OpenAppSettings:
      return openAppSettings();
    case AnnounceBannerActionTypes.DisableBatterySaver:
      return attempt('Error launching battery settings:', async () => {
        await batteryOptimization.openSettings();
        removeItem(id);
      });
    default:
      return console.warn('Invalid action type:', action.type);
  }
}
