import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { BottomSheet } from '@/ui/BottomSheet';
import { SheetHandle } from '@/ui/SheetHandle';
import { TavunButton } from '@/ui/TavunButton';

interface ConfirmationProps {
  navigateBack: () => void;
  closeBottomSheet: () => void;
}

function Confirmation({ navigateBack, closeBottomSheet }: ConfirmationProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.body, { paddingBottom: Math.max(insets.bottom + 16, 30) }]}>
      <SheetHandle marginVertical={0} />
      <SpokenHeading style={styles.title}>{Strings.CLOSE_NOW_VERIFICATION}</SpokenHeading>
      <View style={styles.buttons}>
        <TavunButton
          title={Strings.YES_CLOSE_IT}
          buttonHeight={40}
          backgroundColor={colors.primary.primary500}
          labelStyle={styles.label}
          buttonStyle={styles.button}
          onPress={navigateBack}
        />
        <TavunButton
          mode="outlined"
          title={Strings.NO_GO_BACK}
          buttonHeight={40}
          backgroundColor={colors.whiteOpacity.transparent}
          labelColor={colors.base.white}
          labelStyle={styles.label}
          buttonStyle={styles.button}
          onPress={closeBottomSheet}
        />
      </View>
    </View>
  );
}

/** Asks whether the code, and the payout with it, shall be given up. */
export const ConfirmationPopUp = BottomSheet.generate(Confirmation);

const styles = StyleSheet.create({
  body: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: 24,
    padding: 16,
    backgroundColor: colors.secondary.secondary800,
  },
  title: { ...typography.title1, textAlign: 'center', color: colors.base.white },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, borderRadius: 12 },
  // Narrow margins: half a small screen has to hold each answer.
  label: { ...typography.label1P, marginHorizontal: 8 },
});
