import {
  type Context,
  createContext,
  type Dispatch,
  type PropsWithChildren,
  type ReactNode,
  type SetStateAction,
  useContext,
  useState,
} from 'react';

type State<T> = readonly [value: T, setValue: Dispatch<SetStateAction<T>>];

type StateProvider<T> = (props: PropsWithChildren<{ initialValue?: T }>) => ReactNode;

/** Creates a state that is shared by all components inside its provider. */
export function createStateContext<T>(
  defaultValue: T,
): [useValue: () => State<T>, Provider: StateProvider<T>, context: Context<State<T> | undefined>] {
  const StateContext = createContext<State<T> | undefined>(undefined);

  // biome-ignore lint/correctness/noComponentHookFactories: created once per state, when its module loads.
  function StateProvider({ children, initialValue = defaultValue }: PropsWithChildren<{ initialValue?: T }>) {
    return <StateContext value={useState(initialValue)}>{children}</StateContext>;
  }

  // biome-ignore lint/correctness/noComponentHookFactories: created once per state, when its module loads.
  function useStateContext(): State<T> {
    const state = useContext(StateContext);
    if (!state) throw new Error('useStateContext must be used inside a StateProvider.');
    return state;
  }

  return [useStateContext, StateProvider, StateContext];
}
