import { g } from '@/core/guards/g';
import { navigationRef } from '@/navigation/navigationRef';
import { addModalEntry, createModalId, deleteModalEntry, type ModalEntry } from './modalEntries';
import { closeModalRoute, openModalRoute } from './modalRoute';
import type { ModalControls, ShowModal } from './modalTypes';

const isTouchEvent = g.object({ nativeEvent: g.nonNullable() });

/** Shows a component as its own screen over everything else. */
export const showStackModal: ShowModal = (Component, callerProps?) =>
  new Promise((resolvePromise, rejectPromise) => {
    const id = createModalId();
    let isSettled = false;
    const settle = (settlePromise: () => void) => {
      if (isSettled) return;
      isSettled = true;
      deleteModalEntry(id);
      settlePromise();
    };
    const close = (settlePromise: () => void) => {
      // A second press must not close another screen.
      if (isSettled) return;
      closeModalRoute(id);
      settle(settlePromise);
    };
    const controls: ModalControls<never> = {
      resolve: (value) => close(() => resolvePromise(value)),
      reject: (reason) => {
        const isEvent = isTouchEvent(reason);
        close(() => rejectPromise(isEvent ? new Error('Modal rejected with a SyntheticEvent.') : reason));
      },
    };
    if (!navigationRef.isReady()) {
      settle(() => rejectPromise(new Error('Navigation not ready.')));
      return;
    }
    // The types of `showModal` have checked that the props fit the component.
    addModalEntry(id, {
      Component,
      props: { ...callerProps, ...controls },
      dismiss: controls.resolve,
      settleOnHostUnmount: () => settle(() => resolvePromise(undefined)),
    } as ModalEntry);
    try {
      openModalRoute(id);
    } catch (error) {
      settle(() => rejectPromise(error));
    }
  });
