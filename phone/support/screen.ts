import { setTimeout as wait } from 'node:timers/promises';
import type { NativeView, Views } from './views';

/** A start alone can take 20 s while others keep the machine busy. */
export const PATIENCE_MS = 60_000;

/** A view's text, label, placeholder or test id: all of it, or a pattern. */
export type Name = string | RegExp;

const wordsOf = (view: NativeView): string =>
  view.name === 'RCTRawText' ? view.props.text : view.children.map(wordsOf).join('');

const nameOf = (view: NativeView): string | undefined =>
  view.name === 'RCTText' ? wordsOf(view) : (view.props.accessibilityLabel ?? view.props.placeholder);

const isCalled = (name: Name) => (view: NativeView) =>
  [nameOf(view), view.props.testID].some(
    (text) => text != null && (typeof name === 'string' ? text === name : name.test(text)),
  );

const holds = (outer: NativeView, inner: NativeView): boolean =>
  outer === inner || outer.children.some((child) => holds(child, inner));

/** Nobody presses a button sooner after it has come there, and some take no such press. */
const AIMING_MS = 300;

/** Reads and touches the screen as a person does. */
export function createScreen(views: () => Views, pass: (ms: number) => unknown = wait) {
  const texts = () => views().all().map(nameOf).filter(Boolean) as string[];

  async function waitFor(name: Name, isReady: (view: NativeView) => boolean): Promise<NativeView> {
    let found: NativeView | undefined;
    for (const deadline = Date.now() + PATIENCE_MS; Date.now() < deadline; await wait(10)) {
      found = views().all().findLast(isCalled(name));
      if (found && isReady(found)) return found;
    }
    const fault = found ? `${name} takes no presses` : `Nothing on the screen is called ${name}`;
    throw new Error(`${fault}. It shows: ${texts().join(' | ')}`);
  }

  /** The topmost view of this name, once it is there. */
  const find = (name: Name) => waitFor(name, () => true);

  const takesPresses = (view: NativeView) =>
    !views()
      .all()
      .some((outer) => outer.props.accessibilityState?.disabled && holds(outer, view));

  /** Puts a finger down, and gives the function that lifts it. */
  function touch(view: NativeView) {
    const place = { pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    const finger = { identifier: 0, target: view.tag, timestamp: performance.now(), ...place };
    views().send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
    return () => views().send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
  }

  /** Waits also for a disabled button, as one is while its request is under way. */
  async function press(name: Name) {
    const view = await waitFor(name, takesPresses);
    await pass(AIMING_MS);
    touch(view)();
  }

  return {
    texts,
    shows: (name: Name) => views().all().some(isCalled(name)),
    find,
    touch,
    press,
    type: async (name: Name, text: string) =>
      views().send(await find(name), 'topChange', { text, eventCount: 1 }),
    /** The views of one native component, such as "LottieAnimationView". */
    views: (component: string) =>
      views()
        .all()
        .filter(({ name }) => name === component),
    /** The arguments of each such command, as "scrollTo", that a view of this name was given. */
    commands: (name: Name, command: string) =>
      views()
        .commands.filter((one) => one.name === command && isCalled(name)(one.view))
        .map(({ args }) => [...args]),
    /** Speaks for a native view: `onAnimationFinish` hears "topAnimationFinish". */
    send: (view: NativeView, type: string, event = {}) => views().send(view, type, event),
  };
}
