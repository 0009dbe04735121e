export interface Place {
  city: string | null;
  country: string | null;
}

export interface Location {
  /** The first address of the current position, if it has one. The coordinates never leave this kit. */
  currentPlace(): Promise<Place | null>;
}
