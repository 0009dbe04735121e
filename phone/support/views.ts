import type { Method, Runtime } from './native/types';

export const WINDOW = { width: 390, height: 780, scale: 3, fontScale: 1 };
export const INSETS = { top: 24, bottom: 16, left: 0, right: 0 };
const ROW_HEIGHT = 120;

const DEFAULT_PRIORITY = 0;
/** What an event changes is drawn before the next event arrives. */
const DISCRETE_PRIORITY = 1;

export interface NativeView {
  tag: number;
  /** The native component, such as "RCTText". */
  name: string;
  props: Record<string, any>;
  handle: unknown;
  children: NativeView[];
}

export type Views = ReturnType<typeof createViews>;

/** The animation kits know an object of the native side by its having every key. */
export const hostObject = <Members extends object>(members: Members) =>
  new Proxy(members, { has: () => true });

const clone = (view: NativeView, props: object, children: NativeView[]) =>
  hostObject({ ...view, props: { ...view.props, ...props }, children });

function sizeOf({ props, name }: NativeView) {
  const fills = props.flex || name === 'RCTScrollView';
  return {
    x: 0,
    y: 0,
    width: typeof props.width === 'number' ? props.width : WINDOW.width,
    height: typeof props.height === 'number' ? props.height : fills ? WINDOW.height : ROW_HEIGHT,
  };
}

function measure(view: NativeView, answer: Method) {
  const { width, height } = sizeOf(view);
  answer(0, 0, width, height, 0, 0);
}

const measuring = {
  measure,
  measureInWindow: measure,
  measureLayout: (view: NativeView, _to: unknown, _fail: unknown, answer: Method) => measure(view, answer),
};

/** React Native's view tree without pixels. There is no layout, so sizes are made up. */
export function createViews({ inside, later }: Runtime, onDraw: () => void) {
  let root: NativeView[] = [];
  let dispatch: Method;
  let eventPriority = DEFAULT_PRIORITY;
  const commands: { view: NativeView; name: string; args: unknown[] }[] = [];
  const laidOut = new Set<number>();

  /** In the order of drawing: what lies on top comes last. */
  const all = (views = root): NativeView[] => views.flatMap((view) => [view, ...all(view.children)]);

  function send(view: NativeView, type: string, event: object) {
    eventPriority = DISCRETE_PRIORITY;
    dispatch(view.handle, type, inside({ target: view.tag, ...event }));
    eventPriority = DEFAULT_PRIORITY;
  }

  function reportLayouts() {
    for (const view of all()) {
      if (laidOut.has(view.tag)) continue;
      laidOut.add(view.tag);
      if (view.props.onLayout) send(view, 'topLayout', { layout: sizeOf(view) });
      if (view.name === 'RNCSafeAreaProvider') {
        send(view, 'topInsetsChange', { insets: INSETS, frame: sizeOf(view) });
      }
    }
  }

  // A view's handle is React's fiber, and a fiber has a twin, either of which may be the present one.
  function provided(member: string): any {
    for (const { handle } of all()) {
      for (let fiber: any = handle; fiber; fiber = fiber.return) {
        const values = [fiber, fiber.alternate].map((twin) => twin?.memoizedProps?.value);
        const value = values.find((each) => each?.[member]);
        if (value) return value;
      }
    }
    return undefined;
  }

  const manager = {
    ...measuring,
    createNode: (tag: number, name: string, _root: number, props: object | null, handle: unknown) =>
      hostObject({ tag, name, props: props ?? {}, handle, children: [] }),
    cloneNode: (view: NativeView) => clone(view, {}, view.children),
    cloneNodeWithNewProps: (view: NativeView, props: object) => clone(view, props, view.children),
    cloneNodeWithNewChildren: (view: NativeView) => clone(view, {}, []),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, props: object) => clone(view, props, []),
    appendChild: (parent: NativeView, child: NativeView) => parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: NativeView[], child: NativeView) => set.push(child),
    completeRoot(_root: number, children: NativeView[]) {
      root = children;
      onDraw();
      later(reportLayouts);
    },
    registerEventHandler: (handler: Method) => (dispatch = handler),
    findShadowNodeByTag_DEPRECATED: (tag: number) => all().find((view) => view.tag === tag),
    dispatchCommand: (view: NativeView, name: string, args: unknown[]) =>
      void commands.push({ view, name, args }),
    setNativeProps() {},
    setIsJSResponder() {},
    sendAccessibilityEvent() {},
    configureNextLayoutAnimation() {},
    unstable_getCurrentEventPriority: () => eventPriority,
    unstable_DiscreteEventPriority: DISCRETE_PRIORITY,
  };

  /** What a view's `ref` can be asked. */
  const elements = {
    ...measuring,
    getBoundingClientRect: (view: NativeView) => Object.values(sizeOf(view)),
    getScrollPosition: () => [0, 0],
    isConnected: () => true,
    otherwise: () => undefined,
  };

  return { manager, elements, all, send, commands, provided };
}
