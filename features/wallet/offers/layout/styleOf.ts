import type { OfferFieldStyle } from '@/constants/offerLayouts';

// On a phone a style value of the wrong kind throws in native code, where no error boundary can catch it. So only
// known keys pass, and only with values that they can take.

type Check = (value: unknown) => boolean;
type Rule = [keys: string, Check];

const LARGEST = 2000;

const matches = (pattern: RegExp) => (value: unknown) => typeof value === 'string' && pattern.test(value);
const within = (least: number, most: number) => (value: unknown) =>
  typeof value === 'number' && value >= least && value <= most;

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;
const entriesOf = (sent: unknown) => (isRecord(sent) ? Object.entries(sent) : []);
const passes =
  (rules: Rule[]) =>
  ([key, value]: [string, unknown]) =>
    rules.some(([keys, check]) => check(value) && new RegExp(`^(${keys})$`).test(key));

const isNumber = within(-LARGEST, LARGEST);
const isPercent = matches(/^-?\d{1,3}(\.\d+)?%$/);
const isLength: Check = (value) => isNumber(value) || isPercent(value);
const isOffset: Check = (value) => {
  const { width, height } = (value ?? {}) as Record<string, unknown>;
  return isNumber(width) && isNumber(height);
};

/** Also what keeps a colour from writing more than itself into a gradient's CSS. */
export const isColor = matches(/^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%/]+\))$/i);

const MOVES: Rule[] = [
  ['translate[XY]', isLength],
  ['scale[XY]?', within(-20, 20)],
  ['rotate[XYZ]?|skew[XY]', matches(/^-?\d{1,3}(\.\d+)?(deg|rad)$/)],
];

/** A list of steps, each with exactly one move. */
const isTransform: Check = (value) =>
  Array.isArray(value) &&
  value.every((step) => entriesOf(step).length === 1 && entriesOf(step).every(passes(MOVES)));

const SIDE = '(Top|Bottom|Left|Right|Start|End|Horizontal|Vertical)?';

const RULES: Rule[] = [
  [`margin${SIDE}|width|height|flexBasis`, (value) => isLength(value) || value === 'auto'],
  [`padding${SIDE}|top|bottom|left|right|start|end|inset|(min|max)(Width|Height)`, isLength],
  // "Fully round" and "on top" are commonly written as 9999. Android's texts take no radius in percent.
  ['border((Top|Bottom)(Left|Right|Start|End))?Radius', within(0, 1e6)],
  ['zIndex', within(-1e6, 1e6)],
  [
    `border${SIDE}Width|gap|(row|column)Gap|flex(Grow|Shrink)?|(shadow|textShadow)Radius|elevation`,
    within(0, LARGEST),
  ],
  ['fontSize|lineHeight|timeIconSize', within(1, 200)],
  ['aspectRatio', within(0.05, 20)],
  ['opacity|shadowOpacity', within(0, 1)],
  ['letterSpacing', isNumber],
  [
    `color|(background|border${SIDE}|shadow|textShadow|textDecoration|tint|coins|additionalCoins|originalPrice|discountedPrice)Color`,
    isColor,
  ],
  ['(shadow|textShadow)Offset', isOffset],
  ['transform', isTransform],
  ['includeFontPadding', (value) => typeof value === 'boolean'],
  ['fontFamily', matches(/^[\w -]+$/)],
  [
    'fontWeight',
    (value) => matches(/^(normal|bold|[1-9]00)$/)(typeof value === 'number' ? `${value}` : value),
  ],
  ['fontStyle', matches(/^(normal|italic)$/)],
  ['textAlign', matches(/^(auto|left|right|center|justify)$/)],
  ['textAlignVertical', matches(/^(auto|top|bottom|center)$/)],
  ['textTransform', matches(/^(none|uppercase|lowercase|capitalize)$/)],
  ['textDecorationLine', matches(/^(none|underline|line-through)$/)],
  ['position', matches(/^(absolute|relative)$/)],
  ['display', matches(/^(flex|none)$/)],
  ['overflow', matches(/^(visible|hidden)$/)],
  ['borderStyle', matches(/^(solid|dotted|dashed)$/)],
  ['flexDirection', matches(/^(row|column)(-reverse)?$/)],
  ['flexWrap', matches(/^(wrap|nowrap|wrap-reverse)$/)],
  ['align(Items|Self)', matches(/^(auto|flex-start|flex-end|center|stretch|baseline)$/)],
  ['justifyContent', matches(/^(flex-start|flex-end|center|space-(between|around|evenly))$/)],
];

const checked = (sent: unknown) => Object.fromEntries(entriesOf(sent).filter(passes(RULES)));

/** As much of a style from the server as is safe to draw. */
export function styleOf(sent: unknown): OfferFieldStyle {
  const pill = (sent as OfferFieldStyle | null | undefined)?.timerContainerStyle;
  return { ...checked(sent), ...(isRecord(pill) && { timerContainerStyle: checked(pill) }) };
}
