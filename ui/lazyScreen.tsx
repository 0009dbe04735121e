import { useEffect, useState, type ComponentType, type ReactNode } from 'react';

type ScreenModule<Props = any> = { default: (props: Props) => ReactNode };

export type LoadScreen<Props = any> = () => ScreenModule<Props> | Promise<ScreenModule<Props>>;

/**
 * A screen whose code is loaded when it is first shown. Not React's `lazy`: that holds a loaded screen back for
 * 300 ms, and remembers a failed load for ever. Here a failure reaches the error boundary, whose retry loads again.
 */
export function lazyScreen(load: LoadScreen): ComponentType<any> & { preload(): void } {
  let loaded: ScreenModule | undefined;

  function begin() {
    const module = loaded ?? load();
    return 'default' in module ? { module } : { pending: module };
  }
  const keep = (module: ScreenModule) => (loaded = module);

  function LazyScreen(props: object) {
    const [{ module, pending }, setLoading] = useState(begin);
    useEffect(() => {
      pending?.then(
        (arrived) => setLoading({ module: keep(arrived) }),
        (error) =>
          setLoading(() => {
            throw error;
          }),
      );
    }, [pending]);
    return module ? <module.default {...props} /> : null;
  }

  // A failure here is met again, and shown, when the screen opens.
  const preload = () => void begin().pending?.then(keep, () => {});
  return Object.assign(LazyScreen, { preload });
}
