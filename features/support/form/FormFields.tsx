import { StyleSheet, View } from 'react-native';
import { CustomerSupportFieldType } from '@/constants/enums';
import { ImageAttachmentHandler } from '../images/ImageAttachmentHandler';
import { IssueDescription } from './IssueDescription';
import { RequestCallback } from './RequestCallback';
import type { SupportFieldProps, SupportForm } from './useSupportForm';

const components: Partial<Record<number, (props: SupportFieldProps) => React.ReactNode>> = {
  [CustomerSupportFieldType.TEXTAREA]: IssueDescription,
  [CustomerSupportFieldType.FILE]: ImageAttachmentHandler,
  [CustomerSupportFieldType.CHECKBOX]: RequestCallback,
};

function CustomerSupportFactory(props: SupportFieldProps) {
  const Field = components[props.field.fieldType ?? -1];
  return Field ? <Field {...props} /> : null;
}

/** The form's visible fields, each drawn by its type. */
export const FormFields = ({ form: { fields = [], ...form } }: { form: SupportForm }) => (
  <View style={styles.column}>
    {fields.map(
      (field, index) => field.isVisible && <CustomerSupportFactory key={index} field={field} {...form} />,
    )}
  </View>
);

const styles = StyleSheet.create({ column: { gap: 32 } });
