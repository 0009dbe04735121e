type CallScreens = typeof import('./callScreens');

let loaded: CallScreens | undefined;

/** Once one of them has come, the others open without a blank frame: a call's screens replace each other. */
export const callScreen =
  <Name extends keyof CallScreens>(name: Name) =>
  () =>
    loaded
      ? { default: loaded[name] }
      : import('./callScreens').then((screens) => ({ default: (loaded = screens)[name] }));
