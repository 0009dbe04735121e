import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fontStyles } from '@/constants/fontStyles';
import { theme } from '@/constants/theme';
import { pressOnSpace } from '@/libs/ui-kit/pressOnSpace';

const { base, whiteOpacity } = theme.colors;

interface ReasonListProps {
  label: string;
  reasons: { id: number; title: string }[];
  chosenId: number | null;
  onChoose: (id: number) => void;
}

export function ReasonList({ label, reasons, chosenId, onChoose }: ReasonListProps) {
  return (
    <View role="radiogroup" aria-label={label}>
      {reasons.map(({ id, title }, index) => (
        <Pressable
          key={index}
          role="radio"
          aria-checked={id === chosenId}
          style={styles.reason}
          onPress={() => onChoose(id)}
          {...pressOnSpace(() => onChoose(id))}
        >
          <View style={[styles.ring, id === chosenId && styles.chosenRing]}>
            {id === chosenId && <View style={styles.dot} />}
          </View>
          <Text style={styles.title}>{title}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  reason: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 9 },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: whiteOpacity.placeholderText,
  },
  chosenRing: { borderColor: base.white },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: base.white },
  title: { ...fontStyles.label2, flex: 1, color: base.white },
});
