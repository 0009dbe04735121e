import { Strings } from '@/constants/strings';
import { TavunTextInput } from '@/ui/TavunTextInput';
import { FormNote, FormSection } from './FormSection';

const MAX_LENGTH = 200;

export function AboutYouSection({ text, onChange }: { text: string; onChange: (text: string) => void }) {
  return (
    <FormSection title="About you">
      <TavunTextInput
        label={Strings.ADD_A_QUICK_SUMMARY_ABOUT_YOU}
        value={text}
        onChangeText={onChange}
        multiline
        numberOfLines={3}
        maxLength={MAX_LENGTH}
        autoCorrect={false}
        autoCapitalize="none"
        autoComplete="off"
        returnKeyType="done"
        // The browser doesn't know its successor, submitBehavior.
        blurOnSubmit
      />
      <FormNote align="right">{`${text.length}/${MAX_LENGTH}`}</FormNote>
    </FormSection>
  );
}
