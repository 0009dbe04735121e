import { linesShown } from './useClipping';

test.each([
  ['a short answer shows whole', 600, false, 0],
  ['a longer one is cut well below the limit', 601, false, 27],
  ['a video leaves less room', 300, true, 0],
  ['and a shorter cut', 310, true, 12],
])('%s', (_, height, hasVideo, lines) => expect(linesShown(height, hasVideo)).toBe(lines));
