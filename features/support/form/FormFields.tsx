import { StyleSheet, View } from 'react-native';
import { CustomerSupportFieldType } from '@/constants/enums';
import { ImageAttachmentHandler } from '../images/ImageAttachmentHandler';
import { IssueDescription } from './IssueDescription';
import { RequestCallback } from './RequestCallback';
import type { SupportFormField } from './formFields';
import { useFormState, type SupportFieldProps, type SupportForm } from './useSupportForm';

const components: Partial<Record<number, (props: SupportFieldProps) => React.ReactNode>> = {
  [CustomerSupportFieldType.TEXTAREA]: IssueDescription,
  [CustomerSupportFieldType.FILE]: ImageAttachmentHandler,
  [CustomerSupportFieldType.CHECKBOX]: RequestCallback,
};

function CustomerSupportFactory({ field, form }: { field: SupportFormField; form: SupportForm }) {
  const formState = useFormState(form);
  const Field = components[field.fieldType ?? -1];
  return Field ? <Field {...{ field, formState }} handleFormChange={form.handleFormChange} /> : null;
}

/** The form's visible fields, each drawn by its type. */
export const FormFields = ({ form }: { form: SupportForm }) => (
  <View style={styles.column}>
    {form.fields?.map(
      (field, index) => field.isVisible && <CustomerSupportFactory key={index} field={field} form={form} />,
    )}
  </View>
);

const styles = StyleSheet.create({ column: { gap: 32 } });
