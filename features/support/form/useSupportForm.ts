import { useState } from 'react';
import { CustomerSupportFieldType } from '@/constants/enums';
import { useDebounce } from '@/core/utils/useDebounce';
import type { PickedFile } from '@/platform/kits/pickers/contract';
import { isTooShort } from './description';
import type { SupportFormField } from './formFields';

const SETTLING_MS = 500;

/** What has been entered. It belongs to the screen, as the fields go while the form is loaded again. */
export interface SupportFormState {
  selectedImages: PickedFile[];
  issueDescription: string;
  isDescriptionTooShort: boolean;
  /** The person asks to be called back. */
  isCheckBoxSelected: boolean;
  isImageAttaching: boolean;
}

export type HandleFormChange = <Name extends keyof SupportFormState>(
  name: Name,
  value: SupportFormState[Name],
) => void;

export interface SupportFieldProps {
  field: SupportFormField;
  formState: SupportFormState;
  handleFormChange: HandleFormChange;
}

const isTicked = ({ fieldType, isVisible, value }: SupportFormField) =>
  fieldType === CustomerSupportFieldType.CHECKBOX && isVisible && value === true;

export function isComplete(
  fields: SupportFormField[] | undefined,
  { issueDescription, selectedImages }: Pick<SupportFormState, 'issueDescription' | 'selectedImages'>,
): boolean {
  const isFilled = ({ fieldType }: SupportFormField) => {
    if (fieldType === CustomerSupportFieldType.TEXTAREA) return issueDescription !== '';
    if (fieldType === CustomerSupportFieldType.FILE) return selectedImages.length > 0;
    return true;
  };
  return fields?.filter(({ isRequired, isVisible }) => isRequired && isVisible).every(isFilled) ?? false;
}

interface FormRules {
  /** Blanks alone don't fill in the description. */
  trims?: boolean;
  /** The description must be long enough, or nothing is sent. */
  checksLength?: boolean;
  send: (formState: SupportFormState) => Promise<void>;
}

export type SupportForm = ReturnType<typeof useSupportForm>;

/** The state of one form on screen. The description is judged by what it was when the typing last paused. */
export function useSupportForm(
  fields: SupportFormField[] | undefined,
  { trims = false, checksLength = true, send }: FormRules,
) {
  const [entered, setEntered] = useState<Partial<SupportFormState>>({});
  const [settledDescription, setSettledDescription] = useState('');
  const settle = useDebounce(setSettledDescription, SETTLING_MS);
  const [isSending, setSending] = useState(false);

  const formState: SupportFormState = {
    selectedImages: [],
    issueDescription: '',
    isDescriptionTooShort: false,
    isCheckBoxSelected: fields?.some(isTicked) ?? false,
    isImageAttaching: false,
    ...entered,
  };

  const handleFormChange: HandleFormChange = (name, value) => {
    setEntered((current) => ({ ...current, [name]: value }));
    if (name === 'issueDescription') settle(value as string);
  };

  async function submit() {
    if (isSending) return;
    // What is sent is the latest text, so that one must be long enough too.
    if (checksLength && (isTooShort(settledDescription) || isTooShort(formState.issueDescription))) {
      handleFormChange('isDescriptionTooShort', true);
      return;
    }
    setSending(true);
    await send(formState);
    setSending(false);
  }

  const { selectedImages } = formState;
  const issueDescription = trims ? settledDescription.trim() : settledDescription;
  return {
    fields,
    formState,
    handleFormChange,
    isComplete: isComplete(fields, { issueDescription, selectedImages }),
    isSending,
    submit,
  };
}
