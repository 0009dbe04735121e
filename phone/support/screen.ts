import { setTimeout as wait } from 'node:timers/promises';
import type { NativeView, Views } from './views';

const PATIENCE_MS = 20_000;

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

/** Reads and touches the screen as a person does. */
export function createScreen(views: () => Views) {
  const texts = () => views().all().map(nameOf).filter(Boolean) as string[];

  /** The topmost view of this name, once it is there. */
  async function find(name: Name): Promise<NativeView> {
    for (const deadline = Date.now() + PATIENCE_MS; Date.now() < deadline; await wait(10)) {
      const found = views().all().findLast(isCalled(name));
      if (found) return found;
    }
    throw new Error(`Nothing on the screen is called ${name}. It shows: ${texts().join(' | ')}`);
  }

  async function press(name: Name) {
    const view = await find(name);
    const place = { pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    const touch = { identifier: 0, target: view.tag, timestamp: performance.now(), ...place };
    views().send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    views().send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  return {
    texts,
    shows: (name: Name) => views().all().some(isCalled(name)),
    find,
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
