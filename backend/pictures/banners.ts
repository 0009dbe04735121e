import { battery, coins, moon, shield } from './emblems';
import { box, dot, gradient, placed, svg } from './svg';
import { typeface, words } from './words';

type Banner = [title: string, subtitle: string, emblem: string, colors: [string, string]];

const banners: Record<string, Banner> = {
  coins: ['More coins, longer talks', 'Top up your wallet in a moment', coins, ['#8E2F6B', '#E8702E']],
  privacy: ['What you say stays private', 'Nobody ever sees your number', shield, ['#0B4A55', '#17937F']],
  night: ['Can’t sleep?', 'Somebody is awake to listen', moon, ['#221A5E', '#6444C4']],
  battery: ['Never miss a call', 'Tap to turn the battery saver off', battery, ['#7A2B1F', '#D9702A']],
  evenings: ['Evenings are busiest', 'Be online from 8 to 11 pm', moon, ['#221A5E', '#6444C4']],
};

const WIDTH = 720;

export function banner(name: string, height: number) {
  if (!Object.hasOwn(banners, name)) return undefined;
  const [title, subtitle, emblem, colors] = banners[name]!;
  const middle = height / 2;
  return svg(
    WIDTH,
    height,
    typeface +
      gradient('ground', colors) +
      box('url(#ground)', 0, 0, WIDTH, height) +
      dot('#fff', 630, middle, 130, 0.07) +
      dot('#fff', 630, middle, 84, 0.08) +
      placed(575, middle - 55, 1.1, emblem) +
      words(44, middle - 4, { size: 32, weight: 700, color: '#fff' }, title) +
      words(44, middle + 32, { size: 24, weight: 400, color: '#fff', opacity: 0.85 }, subtitle),
  );
}
