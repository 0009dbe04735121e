export interface Choice {
  text: string;
  onPress?: () => void;
}

export interface Dialogs {
  /** A short text that goes away by itself. */
  toast(text: string): void;
  alert(title: string, message?: string, choices?: Choice[]): void;
}
