import { createStateContext } from './createStateContext';
import type { DevMenuScreen } from './defineDevMenuScreen';

/** Whether the menu is shown. */
export const [useModal, ModalContextProvider] = createStateContext(false);

/** The selected screen: in a record, since a bare component would be taken for an updater. */
export const [useScreen, ScreenContextProvider] = createStateContext<
  { Component: DevMenuScreen } | undefined
>(undefined);
