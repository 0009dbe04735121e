import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import type { LinkedScreenProps } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { LanguagePage } from '../../language/LanguagePage';
import { useLanguageSelection } from './useLanguageSelection';
import { useTrack } from './useTrack';

export default function ProfileLanguageSettings({ route }: LinkedScreenProps<'ProfileLanguageSettings'>) {
  const source = route.params?.source;
  const { user } = useGlobalContext('user');
  const { trackScreenView } = useTrack();
  const selection = useLanguageSelection({ source });

  const logView = useEffectEvent(() => trackScreenView(user?.user_id, source));
  useEffect(() => logView(), []);

  return <LanguagePage {...selection} ctaButtonText={Strings.LANGUAGE_UPDATE_BUTTON} />;
}
