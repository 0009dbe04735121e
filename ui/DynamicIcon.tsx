import { useEffect, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import bundledIcons from '@/constants/generated/bundledIcons';
import { theme } from '@/constants/theme';
import { Glyph } from '@/platform/views/Glyph';

// Some 180 KiB each over the wire: loaded when the first name comes that constants/icons.ts doesn't list.
const wholeSets = {
  regular: () => import('@/constants/generated/regularIcons'),
  fill: () => import('@/constants/generated/fillIcons'),
};
type Weight = keyof typeof wholeSets;
type Paths = Record<string, string | undefined>;

const loadedSets: Partial<Record<Weight, Paths>> = {};

async function loadSet(weight: Weight) {
  // Offline, the icon is missing for now, and the next one to be drawn tries again.
  const set = await wholeSets[weight]().catch(() => undefined);
  if (set) loadedSets[weight] = set.default;
  return { ...loadedSets, [weight]: loadedSets[weight] ?? {} };
}

interface DynamicIconProps {
  name: string | null | undefined;
  weight?: Weight;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Any Phosphor icon, by a PascalCase name that is only known at run time. An unknown name draws nothing. */
export function DynamicIcon({
  name,
  weight = 'fill',
  size = 12,
  color = theme.colors.primary.light400,
  style,
}: DynamicIconProps) {
  const [sets, setSets] = useState(() => ({ ...loadedSets }));
  const set: Paths | undefined = sets[weight];
  const fromSet = name && set && Object.hasOwn(set, name) ? set[name] : undefined;
  const path = bundledIcons[`${name} ${weight}`] ?? fromSet;
  const isLoading = Boolean(name) && !path && !set;

  useEffect(() => {
    if (isLoading) void loadSet(weight).then(setSets);
  }, [isLoading, weight]);

  if (!path && !isLoading) return null;
  return (
    <View aria-hidden style={style}>
      <Glyph path={path} size={size} color={color} />
    </View>
  );
}
