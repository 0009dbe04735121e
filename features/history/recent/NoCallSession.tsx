import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { navigateTo } from '@/core/navigation/navigationService';
import { NoSessions } from '../NoSessions';

export function NoCallSession() {
  return (
    <NoSessions
      action={{ title: Strings.CONNECT_WITH_A_WELLNESS_BUDDY, onPress: () => navigateTo(Redirect.HOME) }}
    />
  );
}
