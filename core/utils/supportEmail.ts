import { device } from '@/platform/kits/device';
import { openUrl } from './openUrl';

/** Opens the mail app with what support needs to know already filled in. */
export function handleSendEmail(address: string, mobileNumber: string | number, userLanguage: string): void {
  const { manufacturer, model } = device.hardware();
  const subject = `Need Support for User: ${mobileNumber}`;
  const body = [
    'Hi Mivo Team,',
    ' ',
    'My registered details are as follows: ',
    `1. Mobile number is: ${mobileNumber} `,
    `2. Device name: ${manufacturer} ${model} `,
    `3. User language: ${userLanguage} `,
    `4. App version code: ${device.app().buildNumber} `,
    ' ',
    'I need help in the following issue:',
    ' ',
    '{𝗗𝗲𝘀𝗰𝗿𝗶𝗯𝗲 𝘆𝗼𝘂𝗿 𝗶𝘀𝘀𝘂𝗲 𝗵𝗲𝗿𝗲} ', // letters that look bold in a plain-text mail
    '',
    'You can reach out to me at the above number for more information.',
    ' ',
    'Thanks,',
  ].join('\n');
  const url = `mailto:${address}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  void openUrl(url, 'Error opening email:');
}
