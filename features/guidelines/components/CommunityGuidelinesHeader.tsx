import { Image, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

interface CommunityGuidelinesHeaderProps {
  title?: string;
  description?: string;
  isHost: boolean;
}

export function CommunityGuidelinesHeader({ title, description, isHost }: CommunityGuidelinesHeaderProps) {
  return (
    <View style={styles.header}>
      {!isHost && (
        <Image
          aria-hidden
          source={require('@/assets/images/mivo-logo-white-symbol.png')}
          style={styles.logo}
        />
      )}
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {description ? <Text style={styles.description}>{description}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8, marginBottom: 12 },
  logo: { width: 40, height: 40 },
  title: { ...typography.headline3, color: colors.base.white, textAlign: 'center' },
  description: { ...typography.body2, color: colors.whiteOpacity.white80, textAlign: 'center' },
});
