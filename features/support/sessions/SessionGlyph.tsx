import { StyleSheet, View } from 'react-native';
import { theme } from '@/constants/theme';
import { Icon, type IconName } from '@/ui/Icon';

interface SessionGlyphProps {
  name: IconName<'fill'>;
  size?: number;
}

export const SessionGlyph = ({ name, size = 12 }: SessionGlyphProps) => (
  <Icon name={name} weight="fill" size={size} color={theme.colors.whiteOpacity.body} />
);

/** The kind of a call, by the server's name for it. */
export function CallTypeGlyph({ type }: { type: unknown }) {
  if (type === 'Video') return <SessionGlyph name="VideoCamera" />;
  if (type === 'Chat') return <SessionGlyph name="ChatCircle" />;
  if (type !== 'Audio_to_video') return <SessionGlyph name="Phone" />;
  return (
    <View style={styles.group}>
      <SessionGlyph name="Phone" size={8} />
      <SessionGlyph name="ArrowRight" size={8} />
      <SessionGlyph name="VideoCamera" size={8} />
    </View>
  );
}

export const SwitchedCallGlyph = () => (
  <View style={styles.group}>
    <SessionGlyph name="Phone" />
    <SessionGlyph name="CaretDoubleRight" size={8} />
    <SessionGlyph name="VideoCamera" />
  </View>
);

const styles = StyleSheet.create({ group: { flexDirection: 'row', alignItems: 'center', gap: 2 } });
