import { useEffect, useEffectEvent } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { extraConfig, getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { appsFlyer } from '@/platform/kits/appsFlyer';
import type { ConversionDelivery } from '@/platform/kits/appsFlyer/contract';
import { links } from '@/platform/kits/links';
import { logGenericEvent } from '../events';
import { getAttributionData } from './getAttributionData';
import { parseLink } from './parseLink';
import { trackInstall } from './requests';
import { storeConversionData } from './storedAttribution';

/** Anybody can write a link, so its parameters must not take the place of these. */
const OUR_PROPERTIES: string[] = [
  AnalyticsConstants.USER_ID,
  AnalyticsConstants.CATEGORY,
  AnalyticsConstants.RECHARGE_COUNT,
  AnalyticsConstants.IS_DEBUG,
  AnalyticsConstants.AD_ATTRIBUTION_EVENT_ID,
];

/** Invisible. Credits the install to its campaign, and hands every incoming link to the home screen, which opens it. */
export function AppsFlyerHelper() {
  const { setTriggeredDeeplink } = useGlobalContext();

  const handleLink = useEffectEvent((link: string) => {
    const { path, params } = parseLink(link);
    logGenericEvent(AnalyticsConstants.APP_OPEN_FROM_DEEP_LINK, {
      [AnalyticsConstants.DEEP_LINK]: link,
      ...Object.fromEntries(Object.entries(params).filter(([name]) => !OUR_PROPERTIES.includes(name))),
    });
    const [screen] = path.split('/');
    if (screen) setTriggeredDeeplink({ screen, params });
  });

  const handleConversionData = useEffectEvent(async ({ data }: ConversionDelivery) => {
    const conversion = data ?? {};
    logGenericEvent(AnalyticsConstants.APPSFLYER_INSTALL_ATTRIBUTION, conversion);
    await storeConversionData(conversion);
    if (conversion.is_first_launch === true || conversion.is_first_launch === 'true') {
      await trackInstall(await getAttributionData());
    }
  });

  useEffect(() => {
    const { APPSFLYER_DEV_KEY: devKey, APPSFLYER_APP_ID: appId } = getEnvVars();
    if (!devKey || !appsFlyer.isPresent()) return undefined;

    // Before the start, or the first delivery is lost.
    const stopConversionData = appsFlyer.onConversionData((delivery) =>
      attempt('Error attributing the install', () => handleConversionData(delivery)),
    );
    void attempt('Error starting AppsFlyer', () =>
      appsFlyer.start({ devKey, appId, isDebug: extraConfig.appsFlyerIsDebug }),
    );
    const stopDeepLinks = appsFlyer.onDeepLink(({ deepLinkStatus, isDeferred, data }) => {
      // The app's own links come from the system too, and would open twice. One from before the install does not.
      if (!isDeferred && data?.link?.startsWith('mivo://')) return;
      const link = data?.link || data?.deep_link_value;
      if (link && deepLinkStatus !== 'NOT_FOUND') handleLink(link);
    });
    return () => {
      stopConversionData();
      stopDeepLinks();
    };
  }, []);

  // The system's links work with or without AppsFlyer.
  useEffect(() => {
    const stop = links.onLink((link) => handleLink(link));
    void attempt('Error reading the launch link', async () => {
      const link = await links.launchUrl();
      if (link) handleLink(link);
    });
    return stop;
  }, []);

  return null;
}
