/** Somewhere a call's sound can go. Two routes can have the same name. */
export interface AudioRoute {
  id: string;
  name: string;
}

export interface AudioRoutes {
  routes: AudioRoute[];
  /** Unknown when missing. */
  current?: AudioRoute;
}

/** Where a call is heard. Use it only during one: on phones it loads the video kit. */
export interface CallAudio {
  /** Asks for two-way sound on the loudspeaker. It counts for the join that completes next, not for a past one. */
  start(): void;
  stop(): void;
  getRoutes(): Promise<AudioRoutes>;
  onChange(listener: (routes: AudioRoutes) => void): () => void;
  /** Answers with the route that is current afterwards. */
  choose(route: AudioRoute): Promise<AudioRoute | undefined>;
}
