import type { StyleProp, ViewStyle } from 'react-native';

/** Plays a video once, from its start and over its whole box, with the system's own controls. */
export interface VideoProps {
  /** From the web: a player would also read the phone's own files, so whoever has it from outside checks it. */
  uri: string;
  /** Holds the video, such as while a call lies above it. It doesn't play on by itself. */
  isPaused?: boolean;
  onReady?: () => void;
  /** It can't be played, or broke off. */
  onFailure?: () => void;
  style?: StyleProp<ViewStyle>;
}
