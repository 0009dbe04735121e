import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { useDeafAtFirst } from '@/libs/ui-kit/sheet/useDeafAtFirst';
import { ThemedButton, type FilledButtonProps } from '@/ui/ThemedButton';

/** The quiet way out of a wait, which may come up under the finger that has started it. */
export const OutlinedButton = (props: Pick<FilledButtonProps, 'title' | 'onPress'>) => (
  <View style={useDeafAtFirst(true)}>
    <ThemedButton
      {...props}
      backgroundColor="transparent"
      labelColor={colors.base.white}
      buttonStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  button: { minWidth: 140, paddingHorizontal: 24, borderWidth: 1, borderColor: colors.whiteOpacity.white40 },
});
