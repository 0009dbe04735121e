import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import { backButton } from '@/platform/kits/backButton';
import { LanguagePage } from '../../language/LanguagePage';
import { useLanguageSelection } from './useLanguageSelection';

export default function LanguageSelectionScreen() {
  const selection = useLanguageSelection();
  const isFocused = useIsFocused();

  // The gender step is not on the stack any more: left to itself, the back key would leave the app.
  const takeBackKey = useEffectEvent(() => {
    selection.actions.handleBackPress();
    return true;
  });
  useEffect(() => (isFocused ? backButton.onPress(() => takeBackKey()) : undefined), [isFocused]);

  return <LanguagePage {...selection} ctaButtonText={Strings.SUBMIT} />;
}
