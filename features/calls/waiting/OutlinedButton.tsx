import { StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';
import { ThemedButton, type FilledButtonProps } from '@/ui/ThemedButton';

/** The quiet way out of a wait. */
export const OutlinedButton = (props: Pick<FilledButtonProps, 'title' | 'onPress' | 'loading'>) => (
  <ThemedButton
    {...props}
    backgroundColor="transparent"
    labelColor={colors.base.white}
    buttonStyle={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { minWidth: 140, paddingHorizontal: 24, borderWidth: 1, borderColor: colors.whiteOpacity.white40 },
});
