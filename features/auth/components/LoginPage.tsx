import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { AboveKeyboard } from '@/platform/views/AboveKeyboard';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { Layout } from '@/ui/Layout';

const BACK_ARROW_HEIGHT = 44;

interface LoginPageProps {
  header?: ReactNode;
  footer: ReactNode;
  children: ReactNode;
}

/** The frame of both sign-in screens. The footer stays above the keyboard; where the rest doesn't fit, it scrolls. */
export function LoginPage({ header, footer, children }: LoginPageProps) {
  return (
    <AppSafeScreenView configuration={{ hideTopBar: true, statusBottomColor: colors.layout_color }}>
      <Layout>
        <AboveKeyboard enabled>
          <View style={[styles.header, { minHeight: header ? BACK_ARROW_HEIGHT : 0 }]}>{header}</View>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.column, styles.content]}
          >
            {children}
          </ScrollView>
          <View style={[styles.column, styles.footer]}>{footer}</View>
        </AboveKeyboard>
      </Layout>
    </AppSafeScreenView>
  );
}

const styles = StyleSheet.create({
  // As high with a back arrow as without, so that the two titles stand at one place. Behind a small phone's keyboard it
  // is the first to give way: the line under the field says what is wrong.
  header: {
    height: 60,
    flexShrink: 1000,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
  },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 16 },
  content: { flexGrow: 1, paddingTop: 8 },
  footer: { gap: 16, paddingTop: 8, paddingBottom: 16 },
});
