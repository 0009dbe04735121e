import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FormScrollView } from '@/platform/views/FormScrollView';
import { TitledScreen } from '@/ui/TitledScreen';
import { Unloaded, type Load } from '../Unloaded';
import { FormFields } from './FormFields';
import { SubmitButton } from './SubmitButton';
import type { SupportForm } from './useSupportForm';

interface FormScreenProps {
  title?: string;
  onBack: () => void;
  form: SupportForm;
  /** Of its fields. */
  query: Load;
  /** Above the fields. */
  children?: ReactNode;
}

/** A form of the server's that fills a screen. */
export function FormScreen({ title, onBack, form, query, children }: FormScreenProps) {
  return (
    <TitledScreen title={title} onBack={onBack}>
      {form.fields ? (
        <>
          <FormScrollView contentContainerStyle={styles.content}>
            {children}
            <FormFields form={form} />
          </FormScrollView>
          <SubmitButton form={form} width="90%" />
        </>
      ) : (
        <Unloaded query={query} />
      )}
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
});
