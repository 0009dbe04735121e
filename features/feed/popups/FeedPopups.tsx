import { useIsFocused } from '@react-navigation/native';
import { useStore } from 'zustand';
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
import type { FeedStore } from '../feedStore';
import { areOffersPending, popupsToDraw } from './popupRules';
import { useFeedAttention } from './useFeedAttention';
import { useGuidelines } from './useGuidelines';
import { useUsernamePrompt } from './useUsernamePrompt';

interface FeedPopupsProps {
  feed: FeedStore;
  isTabActive: boolean;
  isStartUpActionHandled: boolean;
  lowBalance: LowBalance | null;
  onLowBalanceClosed: () => void;
}

/** A component of its own: coming back to the feed doesn't draw the list again. */
export function FeedPopups({
  feed,
  isTabActive,
  isStartUpActionHandled,
  lowBalance,
  onLowBalanceClosed,
}: FeedPopupsProps) {
  const isFocused = useIsFocused();
  const hasHosts = useStore(feed, ({ feedItems }) => feedItems.length > 0);
  const isListAtTop = useStore(feed, (state) => state.isListAtTop);
  const { user, isProfileUsernameUpdate } = useGlobalContext('user', 'isProfileUsernameUpdate');
  const offers = useOfferContext();
  const offersPending = areOffersPending(offers);
  useFeedAttention(feed, isFocused, isTabActive, !isStartUpActionHandled || offersPending);
  const wantsRating = useAppRatingStore(({ showRating }) => showRating);
  const guidelines = useGuidelines();
  const wantsLowBalance = lowBalance !== null;
  const username = useUsernamePrompt({
    isFocused,
    isTabActive,
    hasHosts,
    offersPending,
    wantsLowBalance,
  });

  const draw = popupsToDraw({
    isFocused,
    isTabActive,
    isStartUpActionHandled,
    user,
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
