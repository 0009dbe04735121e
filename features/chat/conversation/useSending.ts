import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { globalValues } from '@/core/state/globalValues';
import { watchPerson } from '@/core/state/person';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { useGetWalletData } from '../../wallet/useGetWalletData';
import { useChatConfig } from '../ChatContext';
import type { LiveConversation } from './conversation';
import { logRefused, logSent, type Scene } from './events';
import { createDraft } from './input/draft';
import { unsentIn } from './input/unsent';
import { createSending, isOutOfMessages } from './sending';
import type { Notices } from './useNotices';

const OFFER_AFTER_MS = 1000;

/** Puts the sending rules on the screen: their notices, their events, the recharge sheet and the wallet's reload. */
export function useSending(
  conversation: LiveConversation,
  scene: Scene,
  notices: Notices,
  offerRecharge: () => void,
) {
  const { config, data, updateExtraData, refetchConfig } = useChatConfig();
  const isInFront = useIsInFront();
  const { getWalletData } = useGetWalletData();
  const [isSamePerson] = useState(() => watchPerson());
  const [sending] = useState(() =>
    createSending({
      conversation,
      draft: createDraft(unsentIn(conversation.channelId)),
      isHost: scene.isHost,
      config,
      priceMarker: data.showCoinsPerMessageID,
      onPriceMarker: (marker) => isSamePerson() && updateExtraData({ showCoinsPerMessageID: marker }),
    }),
  );
  const { free, remaining } = useStore(sending.counts);

  useEffect(() => sending.configure(config), [sending, config]);
  useEffect(() => sending.followMessages(), [sending]);

  const leave = useEffectEvent(async () => {
    if ((await sending.leave()) && isSamePerson()) await getWalletData();
  });
  useEffect(() => () => void leave(), []);

  // Once in a visit, whatever the counts do afterwards.
  const [isOfferDue, setOfferDue] = useState(false);
  if (!isOfferDue && free <= 0 && remaining === config.trigger_offer_threshold_message_count)
    setOfferDue(true);
  useTimeout(offerRecharge, isOfferDue && OFFER_AFTER_MS);

  async function onSendTriggered() {
    notices.hide();
    const atPress = {
      text: sending.draft.text(),
      freeMsgsLeft: sending.counts.getState().free,
      metrics: sending.metrics(),
      config,
    };
    function refuseUnpaid() {
      notices.hide();
      offerRecharge();
      logRefused(scene, atPress, AnalyticsConstants.NO_BALANCE);
    }
    const outcome = await sending.send({
      user: globalValues.getState().user,
      host: data.host,
      onTurnUp(message) {
        notices.hide();
        logSent(scene, atPress, message);
      },
    });
    if (!isSamePerson()) return;
    switch (outcome.kind) {
      case 'empty':
        return;
      case 'sent':
        return logSent(scene, atPress, outcome.message);
      case 'sentBefore':
        notices.showSuccess('Your first message was sent. Send this one too?');
        return logSent(scene, atPress, outcome.message);
      case 'invalid':
        return notices.showError(outcome.why);
      case 'failed':
        notices.showError(Strings.MESSAGE_NOT_SENT);
        return void refetchConfig();
      case 'refused': {
        notices.showError(outcome.why ?? Strings.MESSAGE_NOT_SENT);
        const latest = await refetchConfig();
        if (latest && !scene.isHost && isOutOfMessages(latest) && isInFront()) refuseUnpaid();
        return undefined;
      }
      case 'noBalance':
        return refuseUnpaid();
      case 'limitReached':
        notices.showError(Strings.HOST_MSG_LIMIT_REACHED);
        return logRefused(scene, atPress, AnalyticsConstants.CONSECUTIVE_MESSAGE_LIMIT_REACHED);
    }
  }

  const showsNextPrice = !scene.isHost && free <= 0 && data.showCoinsPerMessageID === null;
  return {
    draft: sending.draft,
    freeMsgsLeft: free,
    showsNextPrice,
    priceMarker: scene.isHost ? null : data.showCoinsPerMessageID,
    messageRate: config.coins_per_message,
    onSendTriggered,
  };
}
