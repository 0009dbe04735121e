import { Dimensions } from 'react-native';
import { attempt } from '@/core/errors';
import { device } from '@/platform/kits/device';
import { network } from '@/platform/kits/network';

const inGiB = (bytes = 0) => String(Math.round(bytes / 2 ** 30));

function shortTimeZoneName() {
  const parts = new Intl.DateTimeFormat('en', { timeZoneName: 'short' }).formatToParts(new Date());
  return parts.find(({ type }) => type === 'timeZoneName')?.value;
}

/** The device as Meta's conversions interface wants it: 16 texts, each known by its position. */
export async function getExtinfo(): Promise<string[]> {
  const app = device.app();
  const screen = Dimensions.get('screen');
  const [connection, disk, locale, zoneName] = await Promise.all([
    attempt('Error reading the carrier', () => network.state()),
    attempt('Error reading the disk space', () => device.disk()),
    attempt('Error reading the locale', () => device.locale()),
    attempt('Error reading the time zone', shortTimeZoneName),
  ]);
  return [
    'a2', // the version of this list
    app.id,
    app.versionName,
    app.buildNumber,
    device.osVersion(),
    device.hardware().model,
    locale?.languageTag ?? '',
    zoneName ?? '',
    connection?.carrier ?? '',
    String(Math.round(screen.width)),
    String(Math.round(screen.height)),
    String(screen.scale),
    '0', // processor cores, which we don't report
    inGiB(disk?.total),
    inGiB(disk?.free),
    locale?.timeZone ?? '',
  ];
}
