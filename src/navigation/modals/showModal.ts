import { StackActions } from '@react-navigation/native';
import { g } from '@/core/guards/g';
import { getRootState, navigationRef } from '@/navigation/navigationRef';
import type { ModalComponent, ModalControls, ShowModal } from './modalTypes';

/** An open modal. Its buttons get the controls as props. */
type OpenModal = { Component: ModalComponent<ModalControls>; props: ModalControls };

const openModals = new Map<number, OpenModal>();

/** Returns the modal of a route with this id in its parameters, or undefined once its promise is settled. */
export const getOpenModal = (id: number): OpenModal | undefined => openModals.get(id);

let lastId = 0;

const MODAL_HOST = 'ModalHost';

export function findModalRoute(id: number) {
  const state = getRootState();
  const route = state?.routes.find(
    ({ name, params = {} }) => name === MODAL_HOST && 'id' in params && params.id === id,
  );
  return route && { source: route.key, target: state?.key };
}

/** Closes only this modal's screen, even if others cover it. */
export function closeModalRoute(id: number): void {
  const route = findModalRoute(id);
  if (route) navigationRef.dispatch({ ...StackActions.pop(), ...route });
}

const isTouchEvent = g.object({ nativeEvent: g.nonNullable() });

/**
 * Shows a component as its own screen over everything else. Resolves with its result, or undefined if it is dismissed.
 */
export const showModal: ShowModal = (Component, callerProps?) =>
  new Promise((resolvePromise, rejectPromise) => {
    if (!navigationRef.isReady()) throw new Error('Navigation not ready.');
    lastId += 1;
    const id = lastId;
    const close = (settlePromise: () => void) => {
      // A second press must not close another screen.
      if (!openModals.has(id)) return;
      closeModalRoute(id);
      openModals.delete(id);
      settlePromise();
    };
    const controls: ModalControls<never> = {
      resolve: (value) => close(() => resolvePromise(value)),
      reject: (reason) => {
        const isEvent = isTouchEvent(reason);
        close(() => rejectPromise(isEvent ? new Error('Modal rejected with a SyntheticEvent.') : reason));
      },
    };
    // The types of `showModal` have checked that the props fit the component.
    openModals.set(id, { Component, props: { ...callerProps, ...controls } } as OpenModal);
    navigationRef.dispatch(StackActions.push(MODAL_HOST, { id }));
  });

/** Closes all modals, which then resolve with undefined. */
export function dismissAllModals(): void {
  for (const { props } of [...openModals.values()]) props.resolve();
}
