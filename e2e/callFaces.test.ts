import { BOOKING_TYPE } from '@/constants/enums';
import { expectMovingPicture } from './support/calling';
import { button } from './support/steps';
import { test } from './support/talking';
import { expect, type App } from './support/test';

const REPORT = 'POST /bookings/face-detection/';

const detect = (side: App, status: string) => side.emit('faceDetection.onStatus', status);
const ack = (status: string) =>
  expect.objectContaining({ custom: { type: 'mivo.face_ack_status', payload: { status } } });

test('a hidden face brings the guide on one side and the card on the other, until it is back', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const on = { enable_face_detection: true };
  backend.changeWorld({
    calls: { settings: { face_detection: { expert: on, customer: { ...on, show_in_ui: false } } } },
  });
  const host = await startTalking({ bookingType: BOOKING_TYPE.VIDEO });
  const guide = ({ page: on }: App) => on.getByText('Show your face to continue');
  const reports = () => backend.requests(REPORT).map(({ body }: any) => body.event_type);
  await expectMovingPicture(page);
  await expect.poll(() => host.calls('videoEffects.apply')).toEqual([['facedetection']]);
  expect(await host.calls('faceDetection.initializeFaceDetectionConfig')).toMatchObject([
    [{ enableFaceDetection: true, thresholdFaceDetectionArea: 0.05 }],
  ]);

  // The first verdict is no news to the server.
  await detect(host, 'face_detected');
  await detect(host, 'face_not_detected');
  await detect(host, 'face_not_detected');
  await expect(guide(host)).toBeVisible();
  await expect(host.page.getByText('₹9 ₹3/min while your face is hidden')).toBeVisible();
  await expect(page.getByText('Priya’s face is not visible')).toBeVisible();
  await expect(host.page.getByText('Video paused')).toBeHidden();
  await expect.poll(() => backend.callSteps('customer')).toContainEqual(ack('face_not_detected'));

  // The word of its return is lost, and a later one gets through.
  backend.failCallStep('host', 'sendCustomEvent');
  await detect(host, 'face_detected');
  await expect(guide(host)).toBeHidden();
  await expect
    .poll(() => host.calls('crashReports.log'))
    .toContainEqual([expect.stringContaining('[FD] Error')]);
  backend.mendCalls();
  await expect(page.getByText('Video paused')).toBeHidden();
  await expect(host.page.getByTestId('own-video')).toBeVisible();
  await expect.poll(reports).toEqual([0, 1]);
  expect(backend.requests(REPORT)[0]?.body).toMatchObject({
    booking_id: Number(backend.calls()[0]!.id),
    timestamp: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
  });

  // The customer's face is only reported.
  await detect(app, 'face_not_detected');
  await expect.poll(reports).toEqual([0, 1, 0]);
  await expect.poll(() => backend.callSteps('host')).toContainEqual(ack('face_not_detected'));
  await expect(guide(app)).toBeHidden();
  await expect(host.page.getByText('Video paused')).toBeHidden();

  await button(host.page, 'Turn camera off').click();
  await button(host.page, 'Turn camera on').click();
  await expect.poll(() => host.calls('videoEffects.apply')).toHaveLength(2);
});
