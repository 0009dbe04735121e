import { BOOKING_STATUS } from '@/constants/enums';
import type { CallState } from '@/platform/kits/videoService/contract';
import type { Room, Step } from '@/platform/kits/videoService/hub/frames';
import { peopleOf, spend } from '../world/bookings';
import type { Who } from '../world/cast';
import { streamIdOf } from '../world/person';
import type { Person, World } from '../world/types';
import type { CallHub, StepFault } from './hub';
import { isMember } from './rooms';

const GIFT = {
  id: 1,
  name: 'Gift box',
  coins: 10,
  tab_ids: [1],
  selected_gift_source: 'gift_tray',
  send_animation_url: '/pictures/offer/gift.json',
  send_message: 'You sent a gift box',
  receive_message: 'You received a gift box',
};

export function createCallControls(world: World, hub: CallHub, person: (who: Who) => Person) {
  const idOf = (who: Who) => streamIdOf(person(who));
  function callOf(who: Who) {
    const room = hub.rooms().findLast((candidate) => isMember(candidate, idOf(who)));
    if (!room) throw new Error(`${who} has had no call`);
    return room;
  }
  const sayInCall = (who: Who, custom: Record<string, unknown>) =>
    hub.act(callOf(who), idOf(who), { step: 'sendCustomEvent', custom });
  const faulty =
    (kind: StepFault['kind']) =>
    (who: Who, step: Step['step'], times = 1) =>
      void hub.faults.steps.add({ userId: idOf(who), step, kind, times });

  return {
    /** Every call so far, oldest first. */
    calls: () => structuredClone(hub.rooms()),
    /** What somebody's app has asked of the hub, oldest first. */
    callSteps: (who: Who) => hub.steps.filter(({ userId }) => userId === idOf(who)).map(({ step }) => step),
    /** Whether a call would ring in a page of theirs. */
    isReachable: (who: Who) => hub.isReachable(idOf(who)),

    /** A video call that both have been in and have left, such as an interrupted session's. */
    addCall(caller: Who, called: Who, id: string, custom: Record<string, unknown>) {
      const memberIds = [idOf(caller), idOf(called)];
      const ringMs = { caller: 0, called: 0 };
      hub
        .open({ type: 'default', id }, idOf(caller), { step: 'ring', memberIds, custom, ringMs })
        .yes.push(idOf(called));
    },

    /** A custom event on their latest call, in their name. */
    sayInCall,
    /** The customer pays for it, and both clocks lose the seconds. */
    sendGift(who: Who, seconds = 60, gift: Partial<typeof GIFT> = {}) {
      const sent = { ...GIFT, ...gift };
      const booking = world.bookings.find(({ id }) => String(id) === callOf(who).id);
      if (booking?.status === BOOKING_STATUS.ONGOING) {
        spend(booking, peopleOf(world, booking).customer, sent.coins);
        booking.gifts++;
      }
      sayInCall(who, { type: 'mivo.send.gift', reduce_timer_by: seconds, gift: sent });
    },
    changeCall(who: Who, fields: Partial<Pick<Room, 'custom' | 'hasPictures' | 'rights'>>) {
      hub.announce(Object.assign(callOf(who), fields));
    },

    /** The others see them go, and their app is "reconnecting" until `mendCalls`. */
    breakCallConnection(who: Who) {
      hub.faults.broken.add(idOf(who));
      hub.cutOff(idOf(who));
    },
    /** Only their app believes it. */
    forceCallState: (who: Who, state: Partial<CallState>) => hub.tell(idOf(who), { is: 'forced', state }),
    failCallStep: faulty('fail'),
    /** The step waits until `mendCalls` lets it go on. */
    hangCallStep: faulty('hang'),
    mendCalls: hub.mend,
  };
}
