import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/constants/colors';
import { Modal } from '@/platform/views/Modal';
import { CloseButton } from '@/ui/CloseButton';
import { ImageCarousel } from './ImageCarousel';

/** A picture in full, above the current screen. */
export function ImagePreviewModal({ uri, onClose }: { uri: string; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  return (
    <Modal animationType="fade" statusBarTranslucent aria-label="Pictures" onRequestClose={onClose}>
      <View style={styles.screen}>
        <ImageCarousel uris={[uri]} pageShare={0.9} dotsOffset={16} />
        <CloseButton style={[styles.close, { top: insets.top }]} onPress={onClose} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.base.black },
  close: { position: 'absolute', right: 0, paddingHorizontal: 16, paddingVertical: 11 },
});
