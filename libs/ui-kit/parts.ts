import type { ComponentType, PropsWithChildren, ReactNode, Ref } from 'react';
import type { ImageStyle, ScrollView, ScrollViewProps, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** Name and weight of each icon that a library draws. */
export type PartIcon =
  | 'CaretLeft bold'
  | 'Certificate regular'
  | 'DotsThreeOutlineVertical fill'
  | 'Folder regular'
  | 'Images regular'
  | 'Info regular'
  | 'Star fill'
  | 'Star regular'
  | 'X bold';

/** What the libraries work with but don't bring along, since it differs between phones and browsers (ui/parts.tsx). */
export interface Parts {
  Icon: ComponentType<{ icon: PartIcon; size?: number; color?: string }>;
  /** Heads a sheet: screen readers say it as it comes up. */
  SpokenHeading: ComponentType<{ children: string | undefined; style?: StyleProp<TextStyle> }>;
  /** A box whose ground runs through these colours. */
  Gradient: ComponentType<
    PropsWithChildren<{
      colors: readonly [string, string, ...string[]];
      towards: 'right' | 'bottom';
      style?: StyleProp<ViewStyle>;
    }>
  >;
  /** A picture by its address; SVG too. */
  Image: ComponentType<{
    uri: string | null | undefined;
    contentFit?: 'cover' | 'contain';
    style?: StyleProp<ImageStyle>;
    label?: string;
    onLoad?: () => void;
    onError?: () => void;
  }>;
  /** A Lottie animation, by its address or content. */
  Animation: ComponentType<{ source: string | object; loop?: boolean; style?: StyleProp<ViewStyle> }>;
  /** A PDF document by its address. Whatever else stands there is an error. */
  Pdf: ComponentType<{
    uri: string;
    spinner?: ReactNode;
    onError?: () => void;
    style?: StyleProp<ViewStyle>;
  }>;
  /** A transparent layer above the whole screen. The back key asks it to close. */
  Modal: ComponentType<PropsWithChildren<{ label: string; onClose: () => void }>>;
  /** Keeps the focused field clear of the keyboard. */
  FormScrollView: ComponentType<ScrollViewProps & { ref?: Ref<ScrollView> }>;
  /** Whether some app of the device takes this address. */
  canOpenUrl: (url: string) => Promise<boolean>;
  /** Opens an address outside the app. A failure is logged under `context`, never thrown. */
  openUrl: (url: string, context: string) => Promise<void>;
  /** Adds a file of this device to a form. Its name needs an ending: servers go by it. */
  attachFile: (
    form: FormData,
    part: string,
    file: { uri: string; name: string; type: string },
  ) => Promise<void>;
}

let load: (() => Parts) | undefined;

/** The app calls it once, as it starts. The parts are loaded when a library first needs one. */
export const plugInParts = (loadParts: () => Parts) => void (load = loadParts);

export function useParts(): Parts {
  if (!load) throw new Error('The app has to plug in the parts of its libraries');
  return load();
}
