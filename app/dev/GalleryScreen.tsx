import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { LayoutVariant } from '@/ui/Layout';
import { TitledScreen } from '@/ui/TitledScreen';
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
    <TitledScreen variant={variant} title="Gallery" subtitle="Development builds only">
      <ScrollView contentContainerStyle={styles.sections} keyboardShouldPersistTaps="handled">
        <ButtonsSection />
        <InputsSection />
        <NoticesSection />
        <SheetsSection />
        <KitSection />
        <PagersSection />
        <LookSection variant={variant} onVariantChange={setVariant} />
      </ScrollView>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 32, padding: 16, paddingBottom: 48 },
});
