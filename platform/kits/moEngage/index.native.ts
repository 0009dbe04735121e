import ReactMoE, { MoEProperties } from 'react-native-moengage';
import type { MoEngage, MoEngagePushClick } from './contract';

type Attribute = Parameters<typeof ReactMoE.setUserAttribute>[1];

export const moEngage: MoEngage = {
  initialize: (appId) => ReactMoE.initialize(appId),
  trackEvent(name, properties) {
    const attributes = new MoEProperties();
    for (const [key, value] of Object.entries(properties)) attributes.addAttribute(key, value as Attribute);
    ReactMoE.trackEvent(name, attributes);
  },
  setUniqueId: (id) => ReactMoE.identifyUser(String(id)),
  setContactNumber: (number) => ReactMoE.setUserContactNumber(String(number)),
  setUserName: (name) => ReactMoE.setUserName(String(name)),
  setUserAttribute: (name, value) => ReactMoE.setUserAttribute(name, value as Attribute),
  logout: () => ReactMoE.logout(),

  onPushToken(listener) {
    ReactMoE.setEventListener('pushTokenGenerated', ({ token }) => listener({ token: String(token) }));
    return () => ReactMoE.removeEventListener('pushTokenGenerated');
  },
  onPushClick(listener) {
    // The kit declares the payload as a Map, but hands over parsed JSON.
    ReactMoE.setEventListener('pushClicked', (event) => listener(event as MoEngagePushClick));
    return () => ReactMoE.removeEventListener('pushClicked');
  },
  passPushToken: (token) => ReactMoE.passFcmPushToken(token),
  passPush: (data) => ReactMoE.passFcmPushPayload(data),
  reportPushPermission: (granted) => ReactMoE.pushPermissionResponseAndroid(granted),
  setUpNotificationChannels: () => ReactMoE.setupNotificationChannelsAndroid(),
  registerForPush: () => ReactMoE.registerForPush(),
};
