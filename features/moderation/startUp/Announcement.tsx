import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { StartUpScreenConfig } from '@/core/query/startupConfigModel';
import { HeadingAndText } from '@/ui/HeadingAndText';

interface AnnouncementProps extends Pick<StartUpScreenConfig, 'title' | 'description'> {
  picture: ReactNode;
  children?: ReactNode;
}

/** What a ban and a notice share: a centred column under a picture and the server's words. */
export const Announcement = ({ picture, title, description, children }: AnnouncementProps) => (
  <ScrollView contentContainerStyle={styles.column}>
    {picture}
    <HeadingAndText title={title} description={description} />
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'center', gap: 12, padding: 24 },
});
