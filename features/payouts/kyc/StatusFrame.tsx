import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { typography } from '@/constants/typography';
import { CloseButton } from '@/ui/CloseButton';
import { HeadingAndText } from '@/ui/HeadingAndText';
import { Layout, type LayoutVariant } from '@/ui/Layout';

interface StatusFrameProps extends PropsWithChildren {
  variant: LayoutVariant;
  picture: ReactNode;
  title?: string | null;
  description?: string | null;
  /** Stands near the bottom. */
  foot?: ReactNode;
  onClose?: () => void;
}

/** Fills the screen with how the identity check stands. */
export function StatusFrame({
  variant,
  picture,
  title,
  description,
  foot,
  onClose,
  children,
}: StatusFrameProps) {
  return (
    <Layout variant={variant} applyPaddingBottom>
      <View style={styles.head}>{onClose && <CloseButton onPress={onClose} />}</View>
      <ScrollView contentContainerStyle={styles.middle}>
        {picture}
        <HeadingAndText
          title={title}
          description={description}
          titleStyle={styles.title}
          descriptionStyle={typography.body1}
        />
        {children}
      </ScrollView>
      <View style={styles.foot}>{foot}</View>
    </Layout>
  );
}

const styles = StyleSheet.create({
  head: { height: 56, paddingHorizontal: 16, paddingTop: 16 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 24 },
  title: { marginTop: 12 },
  foot: { minHeight: 56, padding: 16 },
});
