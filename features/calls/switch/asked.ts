import type { Call } from '@/platform/kits/videoService/contract';

const asked = new WeakSet<Call>();

/** This person asks the other one to go on by video. */
export const noteAsked = (call: Call) => void asked.add(call);

/**
 * An acceptance comes in the name of whoever has accepted. The other side can only do so once this person has asked; a
 * request that was withdrawn meanwhile counts too.
 */
export const canHaveAccepted = (call: Call, userId: string) =>
  userId === call.currentUserId || asked.delete(call);
