import { BOOKING_TYPE } from '@/constants/enums';
import { expectMovingPicture } from './support/calling';
import { stopClock } from './support/clock';
import { button } from './support/steps';
import { secondsLeft, test } from './support/talking';
import { expect, rejects, resolves } from './support/test';

const speaker = { id: '1', name: 'Speaker' };
const earpiece = { id: '2', name: 'Earpiece' };
const buds = { id: '3', name: 'Buds 2' };

test('the controls of a video call: camera, microphone, where it is heard, and the small window', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  backend.changeWorld({ calls: { settings: { expert: { disable_video_off_option: true } } } });
  const host = await startTalking({ bookingType: BOOKING_TYPE.VIDEO });
  await expectMovingPicture(host.page);
  await expect(button(host.page, 'Turn camera off')).toBeHidden();

  await button(page, 'Turn camera off').click();
  await expect(host.page.getByTestId('remote-video')).toBeHidden();
  await button(page, 'Mute').click();
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new Error('Denied'));
  });
  await app.answer('permissions.status', resolves('denied'));
  await button(page, 'Unmute').click();
  await expect(page.getByText('To use the microphone, allow it in your phone’s settings.')).toBeVisible();
  await expect(button(page, 'Unmute')).toBeVisible();
  backend.forceCallState('customer', { isSpeakingWhileMuted: true });
  await expect(page.getByText('You are muted. Unmute to speak.')).toBeVisible();
  await expect
    .poll(() => app.eventProperties('toggle_in_call_audio'))
    .toMatchObject([
      { new_audio_status: false, previous_audio_status: true, is_host: false },
      { new_audio_status: true },
    ]);
  backend.changeCall('customer', { rights: ['send-audio'] });
  await expect(button(page, 'Turn camera on')).toBeHidden();

  await app.answer('callAudio.getRoutes', resolves({ routes: [speaker, earpiece] }));
  await button(page, 'Audio route: Speaker').click();
  await page.getByRole('radio', { name: 'Earpiece' }).click();
  await expect(button(page, 'Audio route: Earpiece')).toBeVisible();
  expect(await app.calls('callAudio.choose')).toEqual([[earpiece]]);

  // Earbuds connect by themselves; then neither a read nor a switch works.
  await app.emit('callAudio.onChange', { routes: [speaker, buds], current: buds });
  await app.answer('callAudio.getRoutes', rejects());
  await app.answer('callAudio.choose', rejects());
  await button(page, 'Audio route: Buds 2').click();
  await page.getByRole('radio', { name: 'Speaker' }).click();
  await expect(page.getByText('Available Audio Routes')).toBeHidden();
  await expect(button(page, 'Audio route: Buds 2')).toBeVisible();

  const before = await secondsLeft(app);
  await app.emit('pictureInPicture.onChange', true);
  await expect(button(page, 'Hang up')).toBeHidden();
  await expect(page.getByRole('timer')).toBeHidden();
  await page.clock.fastForward(20_000);
  await app.emit('pictureInPicture.onChange', false);
  await expect.poll(() => secondsLeft(app)).toBeLessThanOrEqual(before - 20);
});

test('the back key only asks, unless something covers the call', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  const question = page.getByText('Are you sure you want to end your call?');

  await app.pressBack();
  await expect(question).toBeVisible();
  await app.pressBack();
  await expect(question).toBeHidden();

  await app.navigate('WalletScreen');
  await expect.poll(() => app.calls('videoService.setAutoEnterPiP')).toEqual([[true], [false]]);
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ConnectingScreenTest']);
  await expect(button(page, 'Mute')).toBeVisible();
  await expect(question).toBeHidden();
  expect(backend.calls()).toMatchObject([{ isOver: false }]);
});

test('a tick of the clock draws the timer again, and nothing else', async ({ app, page, startTalking }) => {
  await page.addInitScript(noteDrawnComponents);
  await startTalking();
  await stopClock(page, 10_000);
  const drawnInOneTick = async () => {
    await page.evaluate('drawn.length = 0');
    const before = await secondsLeft(app);
    await page.clock.runFor(1000);
    await expect.poll(() => secondsLeft(app)).toBeLessThan(before);
    return page.evaluate('drawn.length');
  };
  // The timer, and the two components that a text is in a browser. Asked until the call's start has settled.
  await expect.poll(drawnInOneTick).toBe(3);
});

/** Poses as React's developer tools, which hear of every commit. */
function noteDrawnComponents() {
  const PERFORMED_WORK = 1;
  const drawn: unknown[] = [];
  function visit(fiber: any) {
    if (fiber.flags & PERFORMED_WORK) drawn.push(fiber.type);
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child);
  }
  const tools = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: any) => visit(root.current),
  };
  Object.assign(globalThis, { drawn, __REACT_DEVTOOLS_GLOBAL_HOOK__: tools });
}
