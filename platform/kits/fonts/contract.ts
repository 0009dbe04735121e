interface Face {
  /** What `require` gives for the font file. */
  file: number;
  weight: number;
}

export interface FontsKit {
  /** Makes `family` usable as a fontFamily. The first face is the one for text that names no weight. */
  load(family: string, faces: Face[]): Promise<void>;
}
