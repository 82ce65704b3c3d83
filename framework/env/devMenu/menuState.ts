import { createStateContext } from './createStateContext';
import type { DevMenuScreen } from './defineDevMenuScreen';

/** Whether the menu is open. */
export const [useModal, ModalContextProvider] = createStateContext(false);

/** The selected screen. Wrapped in an object, because React would call a bare component as an updater function. */
export const [useScreen, ScreenContextProvider] = createStateContext<
  { Component: DevMenuScreen } | undefined
>(undefined);
