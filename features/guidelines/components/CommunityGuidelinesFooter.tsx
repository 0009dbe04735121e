import { StyleSheet } from 'react-native';
import { TavunButton } from '@/ui/TavunButton';

export function CommunityGuidelinesFooter({ onAgree }: { onAgree: () => void }) {
  return <TavunButton title="I agree" buttonStyle={styles.button} onPress={() => onAgree()} />;
}

const styles = StyleSheet.create({
  button: { width: '100%', marginTop: 48, borderRadius: 12 },
});
