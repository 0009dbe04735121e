import type { OfferFieldStyle } from '@/constants/offerLayouts';

// On a phone a style value of the wrong kind throws in native code, where no error boundary can catch it. So only
// known keys pass, and only with values that they can take.

type Check = (value: unknown) => boolean;

const LARGEST = 2000;

const matches = (pattern: RegExp) => (value: unknown) => typeof value === 'string' && pattern.test(value);
const within = (least: number, most: number) => (value: unknown) =>
  typeof value === 'number' && value >= least && value <= most;

const isNumber = within(-LARGEST, LARGEST);
const isPercent = matches(/^-?\d{1,3}(\.\d+)?%$/);
const isOffset: Check = (value) => {
  const { width, height } = (value ?? {}) as Record<string, unknown>;
  return isNumber(width) && isNumber(height);
};

/** Also what keeps a colour from writing more than itself into a gradient's CSS. */
export const isColor = matches(/^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%/]+\))$/i);

const SIDE = '(Top|Bottom|Left|Right|Start|End|Horizontal|Vertical)?';

const RULES: [keys: string, Check][] = [
  [
    `(margin|padding)${SIDE}|top|bottom|left|right|width|height|(min|max)(Width|Height)`,
    (value) => isNumber(value) || isPercent(value),
  ],
  [
    `border${SIDE}Width|border((Top|Bottom)(Left|Right))?Radius|gap|(row|column)Gap|flex(Grow|Shrink)?|shadowRadius|elevation`,
    within(0, LARGEST),
  ],
  ['fontSize|lineHeight|timeIconSize', within(1, 200)],
  ['aspectRatio', within(0.05, 20)],
  ['opacity|shadowOpacity', within(0, 1)],
  ['letterSpacing|zIndex', isNumber],
  [
    `color|(background|border${SIDE}|shadow|coins|additionalCoins|originalPrice|discountedPrice)Color`,
    isColor,
  ],
  ['shadowOffset', isOffset],
  ['fontFamily', matches(/^[\w -]+$/)],
  [
    'fontWeight',
    (value) => matches(/^(normal|bold|[1-9]00)$/)(typeof value === 'number' ? `${value}` : value),
  ],
  ['fontStyle', matches(/^(normal|italic)$/)],
  ['textAlign', matches(/^(auto|left|right|center|justify)$/)],
  ['textTransform', matches(/^(none|uppercase|lowercase|capitalize)$/)],
  ['textDecorationLine', matches(/^(none|underline|line-through)$/)],
  ['position', matches(/^(absolute|relative)$/)],
  ['overflow', matches(/^(visible|hidden)$/)],
  ['borderStyle', matches(/^(solid|dotted|dashed)$/)],
  ['flexDirection', matches(/^(row|column)(-reverse)?$/)],
  ['align(Items|Self)', matches(/^(flex-start|flex-end|center|stretch|baseline)$/)],
  ['justifyContent', matches(/^(flex-start|flex-end|center|space-(between|around|evenly))$/)],
];

const rules = RULES.map(([keys, check]) => ({ keys: new RegExp(`^(${keys})$`), check }));

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

function checked(sent: unknown) {
  const entries = isRecord(sent) ? Object.entries(sent) : [];
  return Object.fromEntries(
    entries.filter(([key, value]) => rules.some(({ keys, check }) => keys.test(key) && check(value))),
  );
}

/** As much of a style from the server as is safe to draw. */
export function styleOf(sent: unknown): OfferFieldStyle {
  const pill = (sent as OfferFieldStyle | null | undefined)?.timerContainerStyle;
  return { ...checked(sent), ...(isRecord(pill) && { timerContainerStyle: checked(pill) }) };
}
