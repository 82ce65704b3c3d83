import { StackActions } from '@react-navigation/native';
import { getRootState, navigationRef } from '@/navigation/navigationRef';

const MODAL_HOST = 'ModalHost';

function findModalRoute(id: number) {
  const state = getRootState();
  const route = state?.routes.find(
    ({ name, params = {} }) => name === MODAL_HOST && 'id' in params && params.id === id,
  );
  return route && { source: route.key, target: state?.key };
}

export const openModalRoute = (id: number): void =>
  navigationRef.dispatch(StackActions.push(MODAL_HOST, { id }));

export const isModalRouteOpen = (id: number): boolean => findModalRoute(id) !== undefined;

/** Closes only this modal's screen, even if others cover it. */
export function closeModalRoute(id: number): void {
  const route = findModalRoute(id);
  if (route) navigationRef.dispatch({ ...StackActions.pop(), ...route });
}
