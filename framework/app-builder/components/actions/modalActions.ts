import { createActionCreator } from '@framework/app-builder/store/actions';

/** Close the window that the part of a page lies in: with what came of it, or with nothing. */
export const ModalResolve = createActionCreator({
  actionKey: 'Modal.resolve',
  callback: (payload?: unknown) => payload,
});
export const ModalReject = createActionCreator({ actionKey: 'Modal.reject', callback: () => undefined });
