import { Strings } from '@/constants/strings';
import { useBackKey } from '@/core/navigation/useBackKey';
import { LanguagePage } from '../../language/LanguagePage';
import { useLanguageSelection } from './useLanguageSelection';

export default function LanguageSelectionScreen() {
  const selection = useLanguageSelection();

  // The gender step is not on the stack any more: left to itself, the back key would leave the app.
  useBackKey(() => selection.actions.handleBackPress());

  return <LanguagePage {...selection} ctaButtonText={Strings.SUBMIT} />;
}
