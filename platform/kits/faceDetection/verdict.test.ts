import type { FaceDetectionNativeConfig } from './contract';
import { createJudge, type FaceBox } from './verdict';

const atOnce: FaceDetectionNativeConfig = {
  enableFaceDetection: true,
  faceScanTimerIntervalMs: 3000,
  thresholdConsecutiveFaceDetected: 1,
  thresholdConsecutiveFaceNotDetected: 1,
};
const android = {
  thresholdFaceDetectionArea: 0.05,
  thresholdFaceDetectionAreaWidth: 0.65,
  thresholdFaceDetectionAreaHeight: 0.95,
  intersectionWidthRatio: 1,
};
const face = (x: number, y: number, width: number, height = width): FaceBox => ({ x, y, width, height });
const centred = face(0.35, 0.3, 0.3);

test.each<[string, Partial<FaceDetectionNativeConfig>, FaceBox[], boolean]>([
  ['a face in the middle', android, [centred], true],
  ['no face', android, [], false],
  ['a face far away', android, [face(0.4, 0.4, 0.2)], false],
  ['one far away and one near', android, [face(0.4, 0.4, 0.2), centred], true],
  ['a face wider than the zone', android, [face(0.1, 0.2, 0.8, 0.6)], true],
  ['a face partly beside the zone', android, [face(0.1, 0.3, 0.3)], false],
  [
    'the same, where half is enough',
    { ...android, intersectionWidthRatio: 0.5 },
    [face(0.1, 0.3, 0.3)],
    true,
  ],
  ['a chin at the top edge', android, [face(0.35, -0.2, 0.3)], false],
  [
    'limits that are null',
    { thresholdFaceDetectionAreaWidth: null, minFaceSize: null },
    [face(0, 0, 0.1)],
    true,
  ],
  ['a face of the least width', { minFaceSize: 0.2 }, [face(0, 0, 0.2)], true],
  ['a narrower one', { minFaceSize: 0.2 }, [face(0.4, 0.4, 0.19)], false],
])('%s', (_, limits, faces, isSeen) => {
  expect(createJudge({ ...atOnce, ...limits })(faces)).toBe(isSeen ? 'face_detected' : 'face_not_detected');
});

// "o" is a scan with a face, "-" one without; a verdict is "O" or "X".
test.each([
  ['the first verdict is told, and only once', 'ooo', '.O.'],
  ['a glance aside changes nothing', 'oo--o--o', '.O......'],
  ['three scans in a row lose the face, and two find it', 'oo----o-oo', '.O..X....O'],
])('%s', (_, scans, verdicts) => {
  const judge = createJudge({
    ...atOnce,
    thresholdConsecutiveFaceDetected: 2,
    thresholdConsecutiveFaceNotDetected: 3,
  });
  const told = scans.split('').map((scan) => judge(scan === 'o' ? [centred] : []));
  expect(told.map((status) => (status ? (status === 'face_detected' ? 'O' : 'X') : '.')).join('')).toBe(
    verdicts,
  );
});
