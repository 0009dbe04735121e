import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { goBack } from '@/core/navigation/navigationService';
import { AppSafeScreenView } from '@/ui/AppSafeScreenView';
import { HeaderBackButton } from '@/ui/HeaderBackButton';
import { Layout, type LayoutVariant } from '@/ui/Layout';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { ButtonsSection } from './gallery/ButtonsSection';
import { InputsSection } from './gallery/InputsSection';
import { KitSection } from './gallery/KitSection';
import { LookSection } from './gallery/LookSection';
import { NoticesSection } from './gallery/NoticesSection';
import { PagersSection } from './gallery/PagersSection';
import { SheetsSection } from './gallery/SheetsSection';

/** Every shared control in every state, to look at and for the journeys to press. */
export default function GalleryScreen() {
  const [variant, setVariant] = useState<LayoutVariant>('primary');
  return (
    <AppSafeScreenView configuration={{ hideTopBar: true }}>
      <Layout variant={variant}>
        <ScreenHeader containerStyle={styles.header}>
          <HeaderBackButton
            screenName="Gallery"
            subtitle="Development builds only"
            onPress={() => goBack()}
          />
        </ScreenHeader>
        <ScrollView contentContainerStyle={styles.sections} keyboardShouldPersistTaps="handled">
          <ButtonsSection />
          <InputsSection />
          <NoticesSection />
          <SheetsSection />
          <KitSection />
          <PagersSection />
          <LookSection variant={variant} onVariantChange={setVariant} />
        </ScrollView>
      </Layout>
    </AppSafeScreenView>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 0 },
  sections: { gap: 32, padding: 16, paddingBottom: 48 },
});
