import { createContext, type PropsWithChildren, useContext, useEffect } from 'react';
import { dismissModalEntries } from './modalEntries';
import type { Modals } from './modalTypes';
import { showStackModal } from './showStackModal';

const StackModalContext = createContext<Modals | undefined>(undefined);

const stackModals: Modals = {
  showModal: showStackModal,
  dismissAllModals: dismissModalEntries,
};

/** Lets the screens below show modals; those still open when it goes are dismissed. */
export function StackModalProvider({ children }: PropsWithChildren) {
  useEffect(() => dismissModalEntries, []);
  return <StackModalContext value={stackModals}>{children}</StackModalContext>;
}

/** The modals that the screens of the app use: each is a screen of its own, over everything else. */
export function useModals(): Modals {
  const modals = useContext(StackModalContext);
  if (!modals) throw new Error('useModals must be used within StackModalProvider.');
  return modals;
}
