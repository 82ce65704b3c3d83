import { createContext, type PropsWithChildren, useContext, useEffect } from 'react';
import { dismissModalEntries } from './modalEntries';
import type { Modals } from './modalTypes';
import { showStackModal } from './showStackModal';

const StackModalContext = createContext<Modals | undefined>(undefined);

const stackModals: Modals = {
  showModal: showStackModal,
  dismissAllModals: dismissModalEntries,
};

/** Provides modals to its children. Open ones are dismissed when the provider unmounts. */
export function StackModalProvider({ children }: PropsWithChildren) {
  useEffect(() => dismissModalEntries, []);
  return <StackModalContext value={stackModals}>{children}</StackModalContext>;
}

/** Returns `showModal`, which shows a component as its own screen over everything else. */
export function useModals(): Modals {
  const modals = useContext(StackModalContext);
  if (!modals) throw new Error('useModals must be used within StackModalProvider.');
  return modals;
}
