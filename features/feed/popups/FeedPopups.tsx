import { useIsFocused } from '@react-navigation/native';
import { Strings } from '@/constants/strings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { CommunityGuidelinesModal } from '../../guidelines/CommunityGuidelinesModal';
import { guidelineUserConfig } from '../../guidelines/configs';
import { UsernameModal } from '../../profile/username/UsernameModal';
import { PromptedRatingSheet } from '../../rating/PromptedRatingSheet';
import { useAppRatingStore } from '../../rating/useAppRatingStore';
import {
  RechargeBottomSheetWrapper,
  type LowBalance,
} from '../../wallet/lowBalance/RechargeBottomSheetWrapper';
import { useOfferContext } from '../../wallet/offers/OfferProvider';
import { OffersVersionFactory } from '../../wallet/offers/OffersVersionFactory';
import { areOffersPending, popupsToDraw } from './popupRules';
import { useGuidelines } from './useGuidelines';
import { useUsernamePrompt } from './useUsernamePrompt';

interface FeedPopupsProps {
  isTabActive: boolean;
  isStartUpActionHandled: boolean;
  hasHosts: boolean;
  isListAtTop: boolean;
  lowBalance: LowBalance | null;
  onLowBalanceClosed: () => void;
}

export function FeedPopups({
  isTabActive,
  isStartUpActionHandled,
  hasHosts,
  isListAtTop,
  lowBalance,
  onLowBalanceClosed,
}: FeedPopupsProps) {
  const isFocused = useIsFocused();
  const { user, isHost, isProfileUsernameUpdate } = useGlobalContext(
    'user',
    'isHost',
    'isProfileUsernameUpdate',
  );
  const offers = useOfferContext();
  const wantsRating = useAppRatingStore(({ showRating }) => showRating);
  const guidelines = useGuidelines();
  const wantsLowBalance = lowBalance !== null;
  const username = useUsernamePrompt({
    isFocused,
    isTabActive,
    hasHosts,
    offersPending: areOffersPending(offers),
    wantsLowBalance,
  });

  const draw = popupsToDraw({
    isFocused,
    isTabActive,
    isStartUpActionHandled,
    user,
    isHost,
    isProfileUsernameUpdate,
    wantsRating,
    wantsGuidelines: guidelines.isRequested,
    wantsLowBalance,
    wantsUsername: username.isRequested,
  });

  return (
    <>
      {draw.offers && (
        <OffersVersionFactory isFloatingButtonExtended={isListAtTop} offerContextData={offers} />
      )}
      {draw.rating && <PromptedRatingSheet screenName={Strings.SCREEN_USER_HOME} />}
      {draw.lowBalance && lowBalance && (
        <RechargeBottomSheetWrapper
          lowBalanceSource={lowBalance.medium}
          lowBalanceRate={lowBalance.rate}
          onClose={onLowBalanceClosed}
        />
      )}
      {draw.username && (
        <UsernameModal
          initialUsername={String(user?.name ?? '')}
          handleOnSuccess={username.handleOnSuccess}
          onClose={username.onClose}
        />
      )}
      {draw.guidelines && (
        <CommunityGuidelinesModal config={guidelineUserConfig} onAgree={guidelines.onAgree} />
      )}
    </>
  );
}
