import { useState } from 'react';
import { createStore, useStore } from 'zustand';
import { CustomerSupportFieldType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { getErrorMessage } from '@/core/errors';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { serverNow } from '@/core/serverClock';
import { settle } from '@/core/settle';
import { useIsMounted } from '@/core/useIsMounted';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { PickedFile } from '@/platform/kits/pickers/contract';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';
import { isTooShort } from './description';
import type { SupportFormField } from './formFields';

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
  /** See `sendOnce`. */
  send: (formState: SupportFormState, inDoubtSince: number | undefined) => Promise<unknown>;
  onSent: (formState: SupportFormState) => void;
}

export type SupportForm = ReturnType<typeof useSupportForm>;

const stateOf = (
  fields: SupportFormField[] | undefined,
  entered: Partial<SupportFormState>,
): SupportFormState => ({
  selectedImages: [],
  issueDescription: '',
  isDescriptionTooShort: false,
  isCheckBoxSelected: fields?.some(isTicked) ?? false,
  isImageAttaching: false,
  ...entered,
});

/** For the form's own parts: what is typed doesn't draw the screen around them again. */
export const useFormState = ({ fields, entered }: SupportForm) => stateOf(fields, useStore(entered));

/** The state of one form on screen. Until it has been sent, it stays as it is, and can be sent again. */
export function useSupportForm(
  fields: SupportFormField[] | undefined,
  { trims = false, checksLength = true, send, onSent }: FormRules,
) {
  const [entered] = useState(() => createStore<Partial<SupportFormState>>(() => ({})));
  const [inDoubtSince, setInDoubtSince] = useState<number>();
  const { showOverlaySnackbar } = useOverlaySnackbar();
  const isInFront = useIsInFront();
  const isMounted = useIsMounted(); // a sheet goes without its screen

  const handleFormChange: HandleFormChange = (name, value) => entered.setState({ [name]: value });

  const [submit, isSending] = useOneAtATime(async () => {
    if (!isInFront()) return; // the second tap of a double, after a quick answer
    const formState = stateOf(fields, entered.getState());
    if (checksLength && isTooShort(formState.issueDescription)) {
      handleFormChange('isDescriptionTooShort', true);
      return;
    }
    const since = inDoubtSince ?? serverNow();
    const isInView = () => isMounted() && isInFront();
    const tell = (message: string) => showOverlaySnackbar(message, ...FAILURE_LOOK);
    await settle(send(formState, inDoubtSince), {
      done: () => onSent(formState),
      refused(error) {
        const reason = getErrorMessage(error);
        tell(isInView() ? reason : `Your message to support wasn’t taken. ${reason}`);
      },
      unknown() {
        setInDoubtSince(since);
        tell(
          isInView()
            ? Strings.NO_ANSWER_TRY_AGAIN
            : 'Your message to support may not have arrived. Please look at your tickets before you write again.',
        );
      },
    });
  });

  return {
    fields,
    entered,
    handleFormChange,
    isComplete: ({ selectedImages, issueDescription }: SupportFormState) =>
      isComplete(fields, {
        issueDescription: trims ? issueDescription.trim() : issueDescription,
        selectedImages,
      }),
    isSending,
    submit,
  };
}
