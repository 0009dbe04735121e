import { Pressable, Text, View } from 'react-native';
import { Strings } from '../strings';
import { useCertificateTheme } from '../theme';

interface UploadFooterProps {
  label: string;
  showUploadButton: boolean;
  onUpload: () => void;
}

export function UploadFooter({ label, showUploadButton, onUpload }: UploadFooterProps) {
  const { styles } = useCertificateTheme().theme;
  return (
    <View style={styles.uploadFooterContainer}>
      <Text style={styles.certificateTitle}>{label}</Text>
      {showUploadButton && (
        <Pressable
          role="button"
          hitSlop={8}
          style={({ pressed }) => [styles.uploadFooterButton, pressed && { opacity: 0.7 }]}
          onPress={onUpload}
        >
          <Text style={styles.uploadFooterButtonText}>{Strings.UPLOAD}</Text>
        </Pressable>
      )}
    </View>
  );
}
