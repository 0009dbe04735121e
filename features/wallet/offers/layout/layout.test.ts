import { OfferLayoutConfigurations } from '@/constants/offerLayouts';
import { calculateContentHeight } from '../surfaces/OffersBottomSheet';
import { countdownText } from './OfferCountdownTimer';
import { gradientCss } from './OfferGradientBox';
import { getOfferLayoutConfig, holdLayouts } from './heldLayouts';
import { layoutsOf } from './layoutsOf';
import { styleOf } from './styleOf';

test('the door lets the whole of the built-in layouts through', () => {
  expect(layoutsOf(OfferLayoutConfigurations)).toEqual(OfferLayoutConfigurations);
});

test.each([
  { borderRadius: 9999, zIndex: 9999, borderTopStartRadius: 8 },
  { width: 'auto', marginHorizontal: 'auto', alignSelf: 'auto', flexWrap: 'wrap', start: 4, display: 'none' },
  { textShadowColor: '#0008', textShadowOffset: { width: 0, height: 2 }, textShadowRadius: 4 },
  { includeFontPadding: false, textAlignVertical: 'center', tintColor: 'white' },
  { transform: [{ rotate: '-4deg' }, { scale: 1.2 }, { translateX: '-50%' }, { translateY: 8 }] },
])('a sound style passes whole: %j', (sent) => expect(styleOf(sent)).toEqual(sent));

test.each<[string, unknown]>([
  ['a turn without its unit', { transform: [{ rotate: 4 }] }],
  ['two moves in one step', { transform: [{ scale: 2, translateX: 1 }] }],
  ['a size as text', { fontSize: 'big', width: '12px' }],
  ['sizes that no phone can draw', { fontSize: 0, height: 1e9, borderRadius: -1 }],
  ['unknown words', { flexDirection: 'sideways', position: 'fixed', fontWeight: 'heavy' }],
  ['a colour that is more than one', { color: 'red), url(https://example.com/a' }],
  ['keys that only look alike', { transform: 'x', backgroundImage: 'url(a)', paddingTopmost: 1 }],
  ['half an offset', { shadowOffset: { width: 1 } }],
  ['a pill that is no style', { timerContainerStyle: 'round' }],
  ['a list', [{ color: 'red' }]],
  ['null', null],
])('nothing is left of a style with %s', (_, sent) => expect(styleOf(sent)).toEqual({}));

test("a place that the server's layouts lack is drawn as their modal, and without one as it is built in", () => {
  const title = { field_name: 'title', order: 1, visible: true, style: {} };
  holdLayouts(
    layoutsOf({
      modal: { components: [null, { field_name: 'confetti' }, { ...title, style: null }] },
      wallet_banner: { components: 'all' },
    }),
  );
  expect(getOfferLayoutConfig('wallet_banner')).toEqual({ components: [title] });

  holdLayouts(layoutsOf('none'));
  expect(getOfferLayoutConfig('wallet_banner')).toBe(OfferLayoutConfigurations.wallet_banner);
});

test.each([
  [['red', 'blue'], [0.5, 0, 0.5, 0.8], 'linear-gradient(180deg, red 0%, blue 80%)'],
  [['red', 'tan', 'blue'], [1, 0, 0.5, 0], 'linear-gradient(-90deg, red 0%, tan 25%, blue 50%)'],
  [['red'], [0, 0, 1, 1], 'linear-gradient(135deg, red 0%, red 100%)'],
  [[], [0, 0, 1, 1], undefined],
] as const)('the gradient of %j along %j', (colors, [x, y, endX, endY], css) => {
  expect(gradientCss({ colors, start: { x, y }, end: { x: endX, y: endY } })).toBe(css);
});

test.each([
  [-5000, '00h : 00m : 00s'],
  [3_599_999, '00h : 59m : 59s'],
  [18_429_000, '05h : 07m : 09s'],
  [49 * 3_600_000, '49h : 00m : 00s'],
])('%i ms left read %s', (ms, text) => expect(countdownText(ms)).toBe(text));

test.each([
  [{}, 240],
  [{ title: 'a', timer: { enabled: false } }, 285],
  [{ title: 'a', subtitle: 'b', image: 'c', timer: { enabled: true } }, 495],
])('a sheet for %j is %i high', (offer, height) => expect(calculateContentHeight(offer)).toBe(height));
