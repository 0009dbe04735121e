import { createContext, use, useEffect, type ReactNode } from 'react';
import { useStore } from 'zustand';
import { emptyFunction } from '../utils/values';
import { handleAppOpenCount } from './appOpenCount';
import { GlobalStateConstants, GlobalStateSingleton } from './GlobalStateSingleton';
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

export type GlobalContextValue = GlobalValues & Operations;

function buildOperations(setterOf: (name: Name) => Setter<unknown>, reset: () => void): Operations {
  const setters = (Object.keys(startValues) as Name[]).map((name) => [
    name === 'isLoggedIn' ? 'setLoggedIn' : `set${name.charAt(0).toUpperCase()}${name.slice(1)}`,
    setterOf(name),
  ]);
  return { ...Object.fromEntries(setters), resetAllGlobalState: reset };
}

const operations = buildOperations(
  (name) => (value) =>
    setGlobalValues({ [name]: typeof value === 'function' ? value(globalValues.getState()[name]) : value }),
  resetAllGlobalState,
);

const GlobalContext = createContext<GlobalContextValue>({
  ...startValues,
  ...buildOperations(() => emptyFunction, emptyFunction),
});

/** The session as screens see it. The setters never change, so effects may depend on them. */
export const useGlobalContext = () => use(GlobalContext);

export function GlobalProvider({ children }: { children?: ReactNode }) {
  const values = useStore(globalValues);
  const { rechargeCount, user, isLoggedIn, isHost, isTherapist } = values;

  useEffect(
    () => GlobalStateSingleton.setValue(GlobalStateConstants.RECHARGE_COUNT, rechargeCount),
    [rechargeCount],
  );
  useEffect(() => GlobalStateSingleton.setValue(GlobalStateConstants.USER, user), [user]);
  useEffect(() => {
    if (isLoggedIn) void handleAppOpenCount();
  }, [isLoggedIn]);
  useEffect(() => GlobalStateSingleton.setValue(GlobalStateConstants.IS_HOST, isHost), [isHost]);
  useEffect(
    () => GlobalStateSingleton.setValue(GlobalStateConstants.IS_THERAPIST, isTherapist),
    [isTherapist],
  );

  return <GlobalContext value={{ ...values, ...operations }}>{children}</GlobalContext>;
}
