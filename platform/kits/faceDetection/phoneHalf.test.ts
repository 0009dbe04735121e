import type { FaceDetection, FaceDetectionNativeConfig } from './contract';

const config: FaceDetectionNativeConfig = {
  enableFaceDetection: true,
  faceScanTimerIntervalMs: null,
  thresholdConsecutiveFaceDetected: 1,
  thresholdConsecutiveFaceNotDetected: 2,
};

function load(nativeModule: object | null) {
  jest.resetModules();
  jest.doMock('expo', () => ({ requireOptionalNativeModule: () => nativeModule }));
  return require('./index.native').faceDetection as FaceDetection;
}

test('scans become verdicts while it is switched on, and only then does the detector look', () => {
  const detector = { setScanInterval: jest.fn(), addListener: jest.fn() };
  const kit = load(detector);
  const heard = jest.fn();
  kit.onStatus(heard);
  const seeNobodyTwice = () => [1, 2].forEach(() => detector.addListener.mock.calls[0][1]({ faces: [] }));

  kit.initializeFaceDetectionConfig({ ...config, enableFaceDetection: false });
  seeNobodyTwice();
  kit.initializeFaceDetectionConfig(config);
  kit.release();
  seeNobodyTwice();
  expect(heard).not.toHaveBeenCalled();

  kit.initializeFaceDetectionConfig(config);
  seeNobodyTwice();
  expect(heard.mock.calls).toEqual([['face_not_detected']]);
  expect(detector.setScanInterval.mock.calls.flat()).toEqual([0, 3000, 0, 3000]);
});

test('a build without the detector refuses the effect, and nothing else', async () => {
  const kit = load(null);
  kit.onStatus(() => {})();
  kit.initializeFaceDetectionConfig(config);
  kit.release();
  await expect(kit.registerVideoFilters()).rejects.toThrow('no face detector');
});
