/** A height in units, or a share of the available height such as "60%". */
export type SnapPoint = number | `${number}%`;

/** How far ahead a released sheet is taken to glide. */
const GLIDE_MS = 200;

/** The heights at which a sheet rests, lowest first. */
export function resolveStops(snapPoints: SnapPoint[], available: number): number[] {
  const heights = snapPoints.map((point) =>
    Math.min(typeof point === 'number' ? point : (parseFloat(point) / 100) * available, available),
  );
  return heights.sort((a, b) => a - b);
}

/** The stop nearest to where a released sheet is heading; -1 when that is the bottom edge. */
export function stopAfterDrag(stops: number[], height: number, downwardVelocity: number): number {
  const heading = height - downwardVelocity * GLIDE_MS;
  const distances = [0, ...stops].map((stop) => Math.abs(stop - heading));
  return distances.indexOf(Math.min(...distances)) - 1;
}
