import { createListeners } from '../listeners';
import { listens, recorded } from '../recorded';
import type { Links } from './contract';

const ownLinks = createListeners<string>();

async function open(url: string) {
  // A phone hands the app's own scheme back to the app; a browser wouldn't know it.
  if (url.startsWith('mivo:')) return ownLinks.emit(url);
  const forAnotherApp = /^(tel|mailto|sms):/.test(url);
  globalThis.open?.(url, forAnotherApp ? '_self' : '_blank', 'noopener');
}

const kit = recorded<Links>('links', {
  open,
  canOpen: async () => true,
  hasInAppBrowser: async () => true,
  openInApp: open,
  openAppSettings: async () => {},
  launchUrl: async () => null, // the page's own address is no link into the app
  onLink: listens,
});

export const links: Links = {
  ...kit,
  onLink(listener) {
    const stops = [kit.onLink(listener), ownLinks.listen(listener)];
    return () => stops.forEach((stop) => stop());
  },
};
