import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FormScrollView } from '@/platform/views/FormScrollView';
import { TavunActivityIndicator } from '@/ui/TavunActivityIndicator';
import { SupportFrame } from '../SupportFrame';
import { FormFields } from './FormFields';
import { SubmitButton } from './SubmitButton';
import type { SupportForm } from './useSupportForm';

interface FormScreenProps {
  title?: string;
  onBack: () => void;
  form: SupportForm;
  isLoading?: boolean;
  /** Above the fields. */
  children?: ReactNode;
}

/** A form of the server's that fills a screen. */
export function FormScreen({ title, onBack, form, isLoading = false, children }: FormScreenProps) {
  return (
    <SupportFrame title={title} onBack={onBack}>
      {isLoading ? (
        <TavunActivityIndicator isLoading />
      ) : (
        <>
          <FormScrollView contentContainerStyle={styles.content}>
            {children}
            <FormFields form={form} />
          </FormScrollView>
          <SubmitButton form={form} width="90%" />
        </>
      )}
    </SupportFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
});
