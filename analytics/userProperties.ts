import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { attempt } from '@/core/errors';
import { globalValues, startValues, type GlobalValues } from '@/core/state/globalValues';
import { crashReports } from '@/platform/kits/crashReports';
import { device } from '@/platform/kits/device';
import { firebaseAnalytics } from '@/platform/kits/firebaseAnalytics';
import { meta } from '@/platform/kits/meta';
import { debugLog } from './debugLog';
import { asTexts } from './properties';
import { identifyUser } from './services';

/** For the logout, so that the next person isn't taken for this one. MoEngage and AppsFlyer are told elsewhere. */
export async function forgetUser(): Promise<void> {
  const names = Object.keys(globalUserProperties(startValues));
  await Promise.all([
    attempt('Forgetting the Meta user failed', () => meta.forgetUser()),
    attempt('Forgetting the crash-report user failed', () => crashReports.setUserId('')),
    attempt('Forgetting the Firebase user failed', () => firebaseAnalytics.forgetUser(names)),
  ]);
}

export function getGenderValueForMeta(name: string | null) {
  if (!name) return undefined;
  return name.toLowerCase() === 'male' ? 'm' : 'f';
}

/** Tells every service who the user is. */
const setGlobalUserProperties = () =>
  void attempt('Setting user properties failed', () => {
    const properties = globalUserProperties(globalValues.getState());
    identifyUser(properties);

    const phone = properties[A.MOBILE_NUMBER];
    const gender = getGenderValueForMeta(properties[A.GENDER]);
    meta.setUserData({
      ...(phone && { phone }),
      firstName: properties[A.USERNAME],
      ...(gender && { gender }),
      country: properties[A.COUNTRY],
    });
    debugLog?.post('SET: UserProperties', asTexts(properties));
  });

export const useSetGlobalUserProperties = () => setGlobalUserProperties;

function globalUserProperties({ user, ...session }: GlobalValues) {
  const { versionName, buildNumber } = device.app();
  const { manufacturer, model, osName, osRelease } = device.hardware();
  return {
    [A.APP_VERSION]: versionName,
    [A.APP_VERSION_CODE]: Number(buildNumber),
    [A.DEVICE]: `${manufacturer || null} ${model || null}`,
    [A.OPERATING_SYSTEM]: `${osName || null} ${osRelease || null}`,
    [A.USER_ID]: user?.user_id || 'unknown',
    [A.AVATAR_ID]: user?.avatar_id ?? null,
    [A.IS_HOST]: user?.is_host || false,
    [A.USERNAME]: String(user?.name || 'guest'),
    [A.MOBILE_NUMBER]: user?.mobile_no ? String(user.mobile_no) : null,
    [A.HOST_INTEREST]: user?.interests?.map(({ name }) => name) ?? [],
    [A.PREFERRED_LANGUAGES]: user?.preferred_languages?.map(({ name }) => name).join(',') || 'NA',
    [A.VERIFIED]: user?.verified || false,
    [A.COUNTRY]: user?.country || '',
    [A.VERIFICATION_STATUS]: user?.verification_status || null,
    [A.GENDER]: user?.gender || null,
    [A.VIDEO_PERMISSION]: session.isCameraAccess,
    [A.AUDIO_PERMISSION]: session.isMicrophoneAccess,
    [A.NOTIFICATION_PERMISSION]: session.isNotificationAccess,
    [A.WALLET_BALANCE]: session.walletBalance,
    [A.RECHARGE_COUNT]: session.rechargeCount,
  };
}
