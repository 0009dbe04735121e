import ReactMoE, { MoEProperties } from 'react-native-moengage';
import type { MoEngage, MoEngagePushClick } from './contract';

type Attribute = Parameters<typeof ReactMoE.setUserAttribute>[1];

/** What the service has heard of its current person: each new balance comes with all the rest. */
const known = new Map<string, string>();

function tell(name: string, value: unknown, send: () => void) {
  const text = JSON.stringify(value);
  if (known.get(name) === text) return;
  known.set(name, text);
  send();
}

export const moEngage: MoEngage = {
  initialize: (appId) => ReactMoE.initialize(appId),
  trackEvent(name, properties) {
    const attributes = new MoEProperties();
    for (const [key, value] of Object.entries(properties)) attributes.addAttribute(key, value as Attribute);
    ReactMoE.trackEvent(name, attributes);
  },
  setUniqueId(id) {
    if (known.get('id') === String(id)) return;
    known.clear();
    known.set('id', String(id));
    ReactMoE.identifyUser(String(id));
  },
  setContactNumber: (number) =>
    tell('contact number', number, () => ReactMoE.setUserContactNumber(String(number))),
  setUserName: (name) => tell('name', name, () => ReactMoE.setUserName(String(name))),
  setUserAttribute: (name, value) =>
    tell(`attribute ${name}`, value, () => ReactMoE.setUserAttribute(name, value as Attribute)),
  logout() {
    known.clear();
    ReactMoE.logout();
  },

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
