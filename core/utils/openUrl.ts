import { links } from '@/platform/kits/links';
import { attempt } from '../errors';

/** These run code or read the device, instead of leading somewhere. */
const REFUSED = /^(javascript|data|file|content|intent|blob):/i;

/** Browsers skip blanks and control characters in a scheme, so we do too. */
const isRefused = (url: string) => REFUSED.test(url.replace(/[^!-~]/g, ''));

/** The one opener for every address, whoever sent it. A failure is logged under `context`, never thrown. */
export async function openUrl(url: string, context = 'Error opening URL:'): Promise<void> {
  await attempt(context, () => {
    if (isRefused(url)) throw new Error('Addresses of this kind are not opened');
    return links.open(url);
  });
}

export async function openUrlWithInAppBrowser(
  url: string | null | undefined,
  inApp?: boolean,
): Promise<void> {
  if (!url) return;
  // In-app browsers take web pages only.
  if (inApp && /^https?:/i.test(url) && (await links.hasInAppBrowser())) await links.openInApp(url);
  else await openUrl(url);
}
