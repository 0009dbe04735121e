type Length = string | number;

export interface TimedSession {
  /** A map for a call that switched from audio to video. */
  duration?: Length | { audio?: Length | null; video?: Length | null } | null;
  type?: string | null;
}

/** How long a past session was heard and seen, for events. */
export function getCallDurations(session: TimedSession | null | undefined) {
  const { duration, type } = session ?? {};
  if (!duration || typeof duration === 'number') return {};
  if (typeof duration === 'object')
    return { audioDuration: duration.audio || 0, videoDuration: duration.video || 0 };
  if (type === 'Audio') return { audioDuration: duration, videoDuration: 0 };
  if (type === 'Video') return { audioDuration: 0, videoDuration: duration };
  return {};
}
