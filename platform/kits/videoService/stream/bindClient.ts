import { StreamVideoClient, type Call as KitCall } from '@stream-io/video-react-native-sdk';
import { createStore } from 'zustand/vanilla';
import { network } from '@/platform/kits/network';
import type { Call, VideoClient, VideoLogin } from '../contract';
import { bindCall, type BoundCall } from './bindCall';

const TRY_AGAIN_MS = 30_000;

const isDevelopment = process.env.EXPO_PUBLIC_ENVIRONMENT === 'development';

/** The kit logs its socket's address, which holds the token, and whole requests beside the text. */
export const withoutTokens = (text: string) =>
  text.replace(/eyJ[\w-]*\.[\w-]+\.[\w-]+|(?<=(?:authorization|token)(?:=|":"))[^&"\s]+/gi, '***');

/** The kit would ring for such a call too. */
function isRingOver({ state: { endedAt, session } }: KitCall) {
  const answers = Object.keys({ ...session?.rejected_by, ...session?.accepted_by });
  return endedAt !== undefined || session?.ended_at !== undefined || answers.length > 0;
}

const ringsTooLate = ({ state, kit }: BoundCall) =>
  state.getState().callingState === 'ringing' && isRingOver(kit.call);

export function bindClient({ apiKey, user, fetchToken }: VideoLogin): VideoClient {
  // Not the kit's shared instance: after a failed connection it would hand that out for ever, dead.
  const client = new StreamVideoClient(apiKey, {
    logLevel: isDevelopment ? 'trace' : 'error',
    logger: (level, text) => isDevelopment && console.log(`[video ${level}]`, withoutTokens(String(text))),
  });
  const bound = new WeakMap<KitCall, BoundCall>();
  const calls = createStore<Call[]>(() => []);
  let connection: Promise<unknown> | undefined;
  let isClosed = false;
  let retry: ReturnType<typeof setTimeout> | undefined;

  /** The kit mends a connection that it once had, but gives up on the first after a few tries. */
  function connected() {
    if (isClosed) return Promise.reject(new Error('The video client has been disconnected'));
    clearTimeout(retry);
    return (connection ??= client.connectUser(user, fetchToken).catch((error: unknown) => {
      connection = undefined;
      if (!isClosed) retry = setTimeout(connect, TRY_AGAIN_MS);
      throw error;
    }));
  }
  const connect = () => void connected().catch(() => {});

  function bind(call: KitCall) {
    let found = bound.get(call);
    if (!found) {
      bound.set(call, (found = bindCall({ client, call }, user.id, connected)));
      found.state.subscribe((now, before) => now.callingState !== before.callingState && list());
    }
    return found;
  }

  function list() {
    const before = calls.getState();
    // A late push brings a ring back for a moment, which must not show.
    const known: Call[] = client.state.calls
      .map(bind)
      .filter((call) => before.includes(call) || !ringsTooLate(call));
    // The kit puts a new ring first, where it would take the place of a running call.
    const live = [...new Set([...before, ...known])].filter(
      (call) => known.includes(call) && !['idle', 'left'].includes(call.state.getState().callingState),
    );
    if (live.length !== before.length || live.some((call, at) => call !== before[at]))
      calls.setState(live, true);
  }

  const listing = client.state.calls$.subscribe(list);
  const stopWatching = network.onConnection((isConnected) => isConnected && connect());
  connect();

  return {
    calls,
    call: (type, id) => bind(client.call(type, id, { reuseInstance: true })),

    async findRingingCall(type, id) {
      await connected();
      const call = await client.onRingingCall(`${type}:${id}`);
      const isOver = isRingOver(call);
      const isWaiting = ['idle', 'ringing'].includes(call.state.callingState);
      if (isOver && isWaiting) await call.leave({ reject: false });
      return isOver || !isWaiting ? null : bind(call);
    },

    async addPushDevice(token, providerName) {
      await connected();
      await client.addDevice(token, 'firebase', providerName);
    },
    async removePushDevice(token) {
      await connected();
      await client.removeDevice(token);
    },

    async disconnectUser() {
      isClosed = true;
      clearTimeout(retry);
      stopWatching();
      // A call that nobody shows any more would keep its microphone open.
      for (const call of calls.getState()) void call.leave().catch(() => {});
      listing.unsubscribe();
      await client.disconnectUser();
    },
  };
}
