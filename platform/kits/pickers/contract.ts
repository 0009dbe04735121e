/** A file that somebody has chosen. It can be read until the app ends. */
export interface PickedFile {
  uri: string;
  /** Absent where the system doesn't tell. */
  name?: string;
  mimeType?: string;
  /** The original's, in bytes: a picture that was encoded anew has another (`files.size`). */
  size?: number;
}

/**
 * The system's own pickers, which need no permission. While one is open, iOS shows none of our modals: they would lie
 * above it.
 */
export interface Pickers {
  /** One picture, encoded anew at this quality from 0 to 1. Null when the person chooses none. */
  pickPicture(quality: number): Promise<PickedFile | null>;
  /** One document of this MIME type; some systems let others through. Null when the person chooses none. */
  pickDocument(type: string): Promise<PickedFile | null>;
}
