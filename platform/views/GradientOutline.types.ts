/** A rounded line, one point wide, whose white fades from the top left corner to the bottom right one. */
export interface GradientOutlineProps {
  width: number;
  height: number;
  radius: number;
  stops: readonly (readonly [offset: number, opacity: number])[];
}
