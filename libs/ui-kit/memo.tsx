// oxlint-disable-next-line no-restricted-imports -- this is what mends it
import { memo as reactMemo, type ComponentType } from 'react';

/**
 * React's own `memo`, for a list's rows and other costly parts. On phones, React 19.2 never renews the effect events of a
 * component that is itself inside one: a timer there would act for the first drawing. So the component stands one below.
 */
export const memo = <Props extends object>(Component: ComponentType<Props>) =>
  reactMemo((props: Props) => <Component {...props} />);
