interface LocalFile {
  uri: string;
  /** With its ending: servers go by it. */
  name: string;
  /** Its MIME type. */
  type: string;
}

export interface Files {
  /** In bytes. Null when there is no such file, or it can't be read. */
  size(uri: string): Promise<number | null>;
  /** Deletes what one person's screens have left on the phone: pictures, picked files and opened documents. */
  deleteCopies(): Promise<void>;
  /** Adds the file to a form as one more part of this name. */
  attach(form: FormData, part: string, file: LocalFile): Promise<void>;
}
