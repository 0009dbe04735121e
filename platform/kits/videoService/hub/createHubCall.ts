import { recorded } from '../../recorded';
import { REJECT_WITHIN_MS, type Call, type CallingState } from '../contract';
import { createCallEvents } from '../createCallEvents';
import { createCallState } from '../createCallState';
import type { Line, LineState } from './createLine';
import { createMedia } from './createMedia';
import type { News, Notice, Room, RoomName, Step } from './frames';

export type HubCall = ReturnType<typeof createHubCall>;

/** A browser has no video effects. */
const effects = recorded('videoEffects', { apply: (_name: string) => {} });

const ignore = () => {};

/** One call in a browser. `call` is what the app sees; the rest is for the client. */
export function createHubCall(name: RoomName, me: string, line: Line) {
  const { state, update } = createCallState();
  const events = createCallEvents(state, me);
  const ask = (step: Step) => line.ask(name, step);
  const media = createMedia((seat, signal) => void ask({ step: 'signal', seat, signal }).catch(ignore));
  const isIn = (...states: CallingState[]) => states.includes(state.getState().callingState);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let disconnectionTimeoutMs = 0;

  media.pictures.subscribe(({ own }) => update({ cameraStreamId: own?.id ?? null }));

  /** Ringing and reconnecting each have a time limit, which ends with the state. */
  function become(callingState: CallingState, limitMs = 0, onLimit = ignore) {
    if (isIn('left', callingState)) return;
    clearTimeout(timer);
    if (limitMs > 0) timer = setTimeout(onLimit, limitMs);
    if (callingState !== 'joined') media.disconnect();
    update({ callingState });
    if (callingState !== 'left') return;
    for (const kind of ['audio', 'video'] as const) void media.switchDevice(kind, false);
    update({ remoteParticipants: [] });
  }

  async function reject(why: string) {
    await line.ask(name, { step: 'reject', why }, REJECT_WITHIN_MS);
    become('left');
  }

  async function join() {
    if (!isIn('idle', 'ringing')) throw new Error('This call cannot be joined now');
    const before = state.getState().callingState;
    become('joining');
    try {
      await ask({ step: 'join', showsPicture: false });
    } catch (error) {
      if (isIn('joining')) become(before);
      throw error;
    }
    if (isIn('left')) return;
    const { isMicrophoneOn, isVideoEnabled } = state.getState();
    void switchDevice('audio', isMicrophoneOn).catch(ignore);
    if (isVideoEnabled) void switchDevice('video', true).catch(ignore);
  }

  async function switchDevice(kind: 'audio' | 'video', isOn: boolean) {
    if (isIn('left')) return;
    const field = kind === 'audio' ? 'isMicrophoneOn' : 'isCameraOn';
    update({ [field]: isOn });
    await media.switchDevice(kind, isOn).catch((error) => {
      update({ [field]: false });
      throw error;
    });
    if (kind === 'video' && isIn('joined'))
      await ask({ step: 'showPicture', showsPicture: state.getState().isCameraOn });
  }

  function applyRoom(room: Room) {
    const others = room.seats.filter(({ userId }) => userId !== me);
    const ownSeat = room.seats.find(({ userId }) => userId === me);
    update({
      custom: room.custom,
      isVideoEnabled: room.hasPictures,
      members: room.members,
      hasEnded: room.isOver,
      isCreatedByMe: room.creator === me,
      capabilities: room.rights,
      remoteParticipants: (ownSeat ? others : []).map(({ userId, showsPicture }) => {
        const member = room.members.find((candidate) => candidate.userId === userId);
        return { userId, name: member?.name ?? '', image: member?.image ?? '', hasVideo: showsPicture };
      }),
    });
    if (isIn('idle') && room.yes.length + room.no.length === 0 && !room.isOver) {
      update({ isRingingCall: true });
      const ringMs = room.creator === me ? room.ringMs.caller : room.ringMs.called;
      become('ringing', ringMs, () => void reject('timeout').catch(ignore));
    }
    return { ownSeat: ownSeat?.seat, otherSeat: others[0]?.seat };
  }

  function raiseNews(news: News) {
    const user = { id: news.by };
    if (news.what === 'yes') events.raise('call.accepted', { user });
    if (news.what === 'no') events.raise('call.rejected', { user, reason: news.why });
    if (news.what === 'over') events.raise('call.ended', { user });
    if (news.what === 'said') events.raise('custom', { at: news.at, user, custom: news.custom });
    if (news.what === 'came') events.raise('call.session_participant_joined', { participant: { user } });
    if (news.what === 'went') events.raise('call.session_participant_left', { participant: { user } });
  }

  /** What a phone's kit does by itself when the ring has been answered, here or on another device. */
  function followRing({ creator, yes, no }: Room) {
    const isMine = creator === me;
    if (isMine ? no.includes(me) : yes.length + no.length > 0) become('left');
    else if (no.length > 0) void reject('cancel').catch(ignore);
    else if (yes.length > 0) void join().catch(ignore);
  }

  function hear(notice: Notice) {
    if (notice.is === 'forced') return update(notice.state);
    if (notice.is === 'signal') return media.receive(notice.fromSeat, notice.signal as never);
    if (notice.is !== 'room') return;
    const { room, news } = notice;
    if (isIn('left')) return news && raiseNews(news);

    const { ownSeat, otherSeat } = applyRoom(room);
    const hasComeIn = news?.what === 'came' && news.by === me;
    if (hasComeIn && isIn('joining', 'reconnecting')) become('joined');
    if (news) raiseNews(news);
    // A caller who has given up won't come, even if that crossed with our answer.
    const isAlone = room.creator !== me && room.no.includes(room.creator);
    if (isAlone && ownSeat !== undefined) void ask({ step: 'leave' }).catch(ignore);
    if (room.isOver || isAlone || (isIn('joined') && ownSeat === undefined)) return become('left');
    if (isIn('ringing')) return followRing(room);
    if (ownSeat !== undefined && otherSeat !== undefined && isIn('joined')) media.connect(ownSeat, otherSeat);
    else media.disconnect();
  }

  function followLine(lineState: LineState) {
    if (isIn('ringing') && lineState === 'up') void ask({ step: 'look' }).catch(ignore);
    if (!isIn('joined', 'reconnecting', 'offline')) return;
    if (lineState === 'offline') return become('offline');
    become('reconnecting', disconnectionTimeoutMs, () => become('reconnecting-failed'));
    if (lineState === 'up')
      void ask({ step: 'join', showsPicture: state.getState().isCameraOn }).catch(ignore);
  }

  const call: Call = {
    ...name,
    currentUserId: me,
    state,
    on: events.on,
    join,
    look: () => ask({ step: 'look' }),
    ring: ({ memberIds, custom, autoCancelTimeoutMs: caller, incomingCallTimeoutMs: called }) =>
      ask({ step: 'ring', memberIds, custom, ringMs: { caller, called } }),
    async leave({ reject: isRejecting, reason } = {}) {
      if (isIn('left')) throw new Error('This call has been left already');
      const { isCreatedByMe } = state.getState();
      if (isIn('ringing') && (isRejecting || isCreatedByMe)) {
        return reject(reason ?? (isRejecting ? 'decline' : 'cancel'));
      }
      become('left');
      void ask({ step: 'leave' }).catch(ignore);
    },
    endCall: () => events.ending(() => ask({ step: 'end' })),
    updateCustom: (custom) => ask({ step: 'updateCustom', custom }),
    sendCustomEvent: (custom) => ask({ step: 'sendCustomEvent', custom }),
    setDisconnectionTimeout: (seconds) => void (disconnectionTimeoutMs = seconds * 1000),
    camera: {
      enable: () => switchDevice('video', true),
      toggle: () => switchDevice('video', !state.getState().isCameraOn),
      applyEffect: (effect) => effects.apply(effect),
    },
    microphone: { toggle: () => switchDevice('audio', !state.getState().isMicrophoneOn) },
  };

  return {
    call: Object.assign(call, { pictures: media.pictures }),
    hear,
    followLine,
    drop: () => become('left'),
  };
}
