import { useEffect, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import { endAppOpening, handleAppOpenCount } from './appOpenCount';
import {
  globalValues,
  resetAllGlobalState,
  setGlobalValues,
  startValues,
  type GlobalValues,
} from './globalValues';

type Name = keyof GlobalValues;
type Setter<Value> = (value: Value | ((current: Value) => Value)) => void;
type Operations = {
  [N in Name as N extends 'isLoggedIn' ? 'setLoggedIn' : `set${Capitalize<N>}`]: Setter<GlobalValues[N]>;
} & { resetAllGlobalState: () => void };

type GlobalContextValue<Read extends Name = Name> = Pick<GlobalValues, Read> & Operations;

const setters = (Object.keys(startValues) as Name[]).map((name) => [
  name === 'isLoggedIn' ? 'setLoggedIn' : `set${name.charAt(0).toUpperCase()}${name.slice(1)}`,
  (value: unknown) =>
    setGlobalValues({ [name]: typeof value === 'function' ? value(globalValues.getState()[name]) : value }),
]);
const operations: Operations = { ...Object.fromEntries(setters), resetAllGlobalState };

/**
 * The session as screens see it: the named values, and all setters. The reader is drawn again only when one of its
 * values changes. The setters never change, so effects may depend on them.
 */
export function useGlobalContext<Read extends Name = never>(
  ...names: Read[]
): GlobalContextValue<NoInfer<Read>> {
  const values = useStore(
    globalValues,
    useShallow((all) => Object.fromEntries(names.map((name) => [name, all[name]]))),
  );
  return { ...operations, ...(values as Pick<GlobalValues, Read>) };
}

/** Counts the app's openings. */
export function GlobalProvider({ children }: { children?: ReactNode }) {
  const { isLoggedIn } = useGlobalContext('isLoggedIn');
  useEffect(() => {
    if (!isLoggedIn) return undefined;
    void handleAppOpenCount();
    return endAppOpening;
  }, [isLoggedIn]);

  return children;
}
