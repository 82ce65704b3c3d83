export { ModalProvider, useOverlayModals } from './ModalProvider';
export { type ModalControls, makeModal } from './modalTypes';
export { StackModalProvider, useModals } from './StackModalProvider';
