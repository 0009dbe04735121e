import { createStore } from 'zustand/vanilla';
import { recorded } from '../../recorded';
import type { Call, VideoClient, VideoLogin } from '../contract';
import { createHubCall, type HubCall } from './createHubCall';
import { createLine } from './createLine';
import type { Notice, RoomName } from './frames';

/** The hub sends no pushes. */
const pushDevices = recorded<Pick<VideoClient, 'addPushDevice' | 'removePushDevice'>>('videoClient', {
  addPushDevice: async () => {},
  removePushDevice: async () => {},
});

const keyOf = ({ type, id }: RoomName) => `${type} ${id}`;
const hasLeft = ({ call }: HubCall) => call.state.getState().callingState === 'left';

export function createHubClient(login: VideoLogin): VideoClient {
  /** Those that have been left stay, as their last events still come, and must not ring anew. */
  const known = new Map<string, HubCall>();
  const calls = createStore<Call[]>(() => []);
  const line = createLine(login, hear, (state) => known.forEach((each) => each.followLine(state)));

  function create({ type, id }: RoomName) {
    const created = createHubCall({ type, id }, login.user.id, line);
    known.set(keyOf({ type, id }), created);
    created.call.state.subscribe((now, before) => {
      if (now.callingState === before.callingState) return;
      const others = calls.getState().filter((call) => call !== created.call);
      if (now.callingState === 'left') calls.setState(others, true);
      else if (others.length === calls.getState().length) calls.setState([...others, created.call], true);
    });
    return created;
  }

  function hear(notice: Notice) {
    if (notice.is === 'forced') return known.forEach((each) => hasLeft(each) || each.hear(notice));
    if (!('room' in notice)) return;
    const isRing = notice.is === 'room' && notice.room.creator !== login.user.id && !notice.news;
    const addressed = known.get(keyOf(notice.room)) ?? (isRing ? create(notice.room) : undefined);
    addressed?.hear(notice);
  }

  return {
    calls,
    call(type, id) {
      const found = known.get(keyOf({ type, id }));
      return (found && !hasLeft(found) ? found : create({ type, id })).call;
    },
    async findRingingCall(type, id) {
      await line.ask({ type, id }, { step: 'look' });
      const call = known.get(keyOf({ type, id }))?.call;
      return call?.state.getState().callingState === 'ringing' ? call : null;
    },
    ...pushDevices,
    async disconnectUser() {
      known.forEach((each) => each.drop());
      line.close();
    },
  };
}
