import { StyleSheet, Text, View } from 'react-native';
import { TherapistStrings } from '@/constants/therapistStrings';
import { borderRadius, colors, spacing, typography } from '@/constants/tokens';
import { PersonPicture } from '@/ui/PersonPicture';
import { ThemedButton } from '@/ui/ThemedButton';
import { scaled } from '../look';

interface SessionInProgressCardProps {
  /** The therapist's. */
  name: string;
  image: string;
  isJoining: boolean;
  onEnd: () => void;
  onJoin: () => void;
}

/** The customer's way back into a session that runs without them. */
export function SessionInProgressCard({ name, image, isJoining, onEnd, onJoin }: SessionInProgressCardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <PersonPicture uri={image} style={styles.picture} />
        <View style={styles.words}>
          <Text style={styles.title}>{TherapistStrings.SESSION_IN_PROGRESS}</Text>
          <Text style={styles.line}>{`Join to continue your session with ${name}`}</Text>
        </View>
      </View>
      <View style={styles.row}>
        <ThemedButton
          title={TherapistStrings.END_SESSION}
          backgroundColor={colors.whiteOpacity.inputField}
          labelColor={colors.base.white}
          buttonStyle={styles.end}
          onPress={onEnd}
        />
        <ThemedButton
          title={TherapistStrings.JOIN_BACK}
          loading={isJoining}
          spinnerColor={colors.base.black100}
          labelColor={colors.base.black100}
          buttonStyle={styles.join}
          onPress={onJoin}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.lg,
    minHeight: 132,
    marginVertical: spacing.lg,
    padding: spacing.lg,
    borderRadius: borderRadius.xl,
    backgroundColor: colors.base.black100,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  picture: {
    width: scaled(40),
    height: scaled(40),
    borderRadius: scaled(20),
    backgroundColor: colors.orange.light50,
  },
  words: { flex: 1, gap: 2 },
  title: { ...typography.label2P, color: colors.base.white },
  line: { ...typography.label4, color: colors.grey.divider100 },
  end: { flex: 2 },
  join: { flex: 3 },
});
