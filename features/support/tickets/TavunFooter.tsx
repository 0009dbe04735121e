import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { fontStyles } from '@/constants/fontStyles';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { TavunButton } from '@/ui/TavunButton';
import { useLargeLetters } from './useLargeLetters';

const { base, whiteOpacity } = theme.colors;

interface TavunFooterProps {
  footerText?: string;
  buttonTitle?: string;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A question with its button, for the foot of a screen. */
export const TavunFooter = ({
  footerText = Strings.STILL_HAVE_AN_ISSUE,
  buttonTitle = Strings.RAISE_A_COMPLAINT,
  onPress,
  containerStyle,
}: TavunFooterProps) => (
  <View style={[styles.row, useLargeLetters() && styles.column, containerStyle]}>
    <Text style={styles.text}>{footerText}</Text>
    <TavunButton
      title={buttonTitle}
      buttonHeight={52}
      backgroundColor={whiteOpacity.transparent}
      labelColor={base.white}
      labelStyle={fontStyles.caption4}
      buttonStyle={styles.button}
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  column: { flexDirection: 'column', gap: 8 },
  text: { ...typography.body2, flexShrink: 1, color: base.white },
  button: { borderRadius: 12, borderWidth: 1, borderColor: base.white },
});
