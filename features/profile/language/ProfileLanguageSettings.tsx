import { Strings } from '@/constants/strings';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { LanguagePage } from '../../language/LanguagePage';
import { useLanguageSelection } from './useLanguageSelection';

export default function ProfileLanguageSettings({ route }: LinkedScreenProps<'ProfileLanguageSettings'>) {
  const selection = useLanguageSelection({ source: route.params?.source });
  return <LanguagePage {...selection} ctaButtonText={Strings.LANGUAGE_UPDATE_BUTTON} />;
}
