import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { findOut } from '@/core/settle';
import { globalValues } from '@/core/state/globalValues';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useModal } from '@/libs/ui-kit/sheet/useModal';
import { fetchWallet } from '../../wallet/useGetWalletData';
import { trackCardTap, trackFindMyTherapistCta, trackInitiateSession } from '../events';
import { useStartSession } from '../start/useStartSession';
import type { TherapistCardItem } from '../therapistRecords';
import { useUsernameGate } from '../username/useUsernameGate';

const SCREEN = AnalyticsConstants.THERAPIST_HOME_SCREEN;

/** Where the feed's taps lead. Its two ways into a session pass the same four gates, each in its own order. */
export function useTherapistFeed(hasOngoingSession: boolean) {
  const { onTap, checkBalance, askForPermissions, bookSession, lowBalance } = useStartSession(SCREEN);
  const isInFront = useIsInFront();
  const username = useUsernameGate(SCREEN);
  const warningSheet = useModal();

  const handleCardPress = (therapist: TherapistCardItem) =>
    onTap(() => {
      trackCardTap(therapist);
      navigateTo('TherapistDetailScreen', { therapist });
    });

  const onStartSession = (expert: TherapistCardItem, index: number) =>
    onTap(() => {
      trackInitiateSession(SCREEN, expert);
      if (hasOngoingSession) return warningSheet.present();
      return username.withUsername(expert, () => bookSession({ expert, source: BOOKING_SOURCE.FEED, index }));
    });

  const [findTherapist, isFinding] = useOneAtATime(async () => {
    trackFindMyTherapistCta();
    const granted = await askForPermissions();
    if (!granted) return;
    if (!granted.camera || !granted.microphone) return navigateTo(Redirect.PERMISSION_GUIDE_SCREEN);
    if (hasOngoingSession) return warningSheet.present();
    await username.withUsername(null, openQuestionnaire);
  });

  async function openQuestionnaire() {
    const wallet = () => globalValues.getState().walletData?.data;
    // Too few coins would find no therapist, and hear that none is free.
    if (!wallet()) await findOut(fetchWallet);
    const minimum = wallet()?.minimum_balance_required_for_therapy ?? 0;
    if (!isInFront() || !checkBalance(minimum)) return;
    navigateTo(Redirect.THERAPIST_QUESTIONNAIRE, { screen_name: SCREEN, source: 'random' });
  }

  return {
    handleCardPress,
    onStartSession,
    handleFindTherapist: () => onTap(findTherapist),
    isFinding,
    username,
    lowBalance,
    warningSheet,
  };
}
