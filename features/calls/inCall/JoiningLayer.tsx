import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { TavunActivityIndicator } from '@/ui/TavunActivityIndicator';
import { ControlsRow } from '../controls/ControlsRow';
import { HangUpButton } from '../controls/HangUpButton';

/** The clock runs already, and an iPhone has no back key: so hanging up is possible here too. */
export function JoiningLayer({ onHangUp }: { onHangUp: () => void }) {
  return (
    <View style={styles.layer}>
      <TavunActivityIndicator isLoading message="Joining call..." />
      <ControlsRow>
        <HangUpButton onPress={onHangUp} />
      </ControlsRow>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { flex: 1, backgroundColor: colors.base.black50 } });
