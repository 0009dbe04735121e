import type { StyleProp, ViewStyle } from 'react-native';

/** A decoration in the Lottie format. It plays as soon as it is loaded, and takes no touches. */
export interface LottieProps {
  /** The file's address, or its content. Other content starts it anew, so keep that in a constant. */
  source: string | object;
  loop?: boolean;
  /** Below 0 it plays backwards. */
  speed?: number;
  /** From 0 to 1: it stands there, and doesn't play by itself. */
  progress?: number;
  contentFit?: 'contain' | 'cover';
  /** It has played to its end, or can't be loaded: nobody should wait for it any longer. */
  onFinish?: () => void;
  /** Must give it a size. */
  style?: StyleProp<ViewStyle>;
}
