import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { theme } from '@/constants/theme';
import { Modal } from '@/platform/views/Modal';
import type { SupportFieldProps } from '../form/useSupportForm';
import { ImageAttachment } from './ImageAttachment';
import { ImagePickerBottomSheet } from './ImagePickerBottomSheet';
import { usePickImage } from './usePickImage';

export function ImageAttachmentHandler({ field, formState, handleFormChange }: SupportFieldProps) {
  const { selectedImages, isImageAttaching } = formState;
  const [isSheetOpen, setSheetOpen] = useState(false);
  const hideSheet = () => setSheetOpen(false);
  const pickImage = usePickImage({ config: field.config, formState, handleFormChange, onEnd: hideSheet });

  return (
    <>
      <ImageAttachment
        title={field.label}
        selectedImages={selectedImages}
        maxImageAttachments={field.config.file_limit}
        showModal={() => setSheetOpen(true)}
        handleDeselectImage={(uri) =>
          handleFormChange(
            'selectedImages',
            selectedImages.filter((image) => image.uri !== uri),
          )
        }
      />
      <ImagePickerBottomSheet
        modalVisible={isSheetOpen}
        hideModal={hideSheet}
        restrictedSize={field.config.file_size_limit}
        isPicking={isImageAttaching}
        onPick={() => void pickImage()}
      />
      <Modal transparent animationType="fade" aria-label="Loading" visible={isImageAttaching}>
        <View style={styles.shade}>
          <ActivityIndicator aria-label="Loading" size="large" color={theme.colors.base.white} />
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
