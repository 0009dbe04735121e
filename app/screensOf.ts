/** For screens that come as one module. Once one of them has come, the others open without a blank frame. */
export function screensOf<Screens>(load: () => Promise<Screens>) {
  let loaded: Screens | undefined;
  return <Name extends keyof Screens>(name: Name) =>
    () =>
      loaded ? { default: loaded[name] } : load().then((screens) => ({ default: (loaded = screens)[name] }));
}
