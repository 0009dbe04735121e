/** What `require` gives for a file in assets/sounds/. */
export type SoundSource = number | string;

export interface PlayerOptions {
  isLooping?: boolean;
  /** From 0 to 1, which is the default. */
  volume?: number;
  /** A sound that doesn't loop has played to its end. */
  onEnd?: () => void;
}

export interface Player {
  play(): void;
  /** Silences and frees it. */
  release(): void;
}

export interface Sound {
  /**
   * Lets sounds be heard in silent mode and in the background, above other apps'. Never during a call: it resets
   * Android's loudspeaker, and takes the microphone out of iOS's session.
   */
  takeAudio(): Promise<void>;
  /** Lets other apps be heard in full again. Never during a call, whose own end does that. */
  giveBackAudio(): Promise<void>;
  /** It stands at its start, and leaves a running call's audio alone. Release it when done. */
  createPlayer(source: SoundSource, options?: PlayerOptions): Player;
}
