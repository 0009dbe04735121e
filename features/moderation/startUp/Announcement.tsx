import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import type { StartUpScreenConfig } from '@/core/query/startupConfigModel';

interface AnnouncementProps extends Pick<StartUpScreenConfig, 'title' | 'description'> {
  picture: ReactNode;
  children?: ReactNode;
}

/** What a ban and a notice share: a centred column under a picture and the server's words. */
export function Announcement({ picture, title, description, children }: AnnouncementProps) {
  return (
    <ScrollView contentContainerStyle={styles.column}>
      {picture}
      {title ? (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {description ? <Text style={styles.description}>{description}</Text> : null}
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: 24 },
  title: { ...typography.headline3, color: colors.base.white, textAlign: 'center' },
  description: { ...typography.body2, color: colors.whiteOpacity.white80, textAlign: 'center' },
});
