import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';

/** At the right end of the bar above the pictures. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Ripple aria-label="Close" style={styles.button} onPress={onPress}>
    <Icon name="X" />
  </Ripple>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', justifyContent: 'center', height: 46, paddingHorizontal: 16 },
});
