import type { Call } from '@/platform/kits/videoService/contract';

const given = new WeakSet<Call>();

/** This person asks the other one to go on by video, or agrees to it. */
export const noteConsent = (call: Call) => void given.add(call);

/** Either member can make an acceptance up, so it counts only after that. A request that was withdrawn meanwhile counts too. */
export const takeConsent = (call: Call) => given.delete(call);
