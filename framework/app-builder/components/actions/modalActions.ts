import { createActionCreator } from '@framework/app-builder/store/actions';

/** Actions that close the surrounding modal, with or without a result. */
export const ModalResolve = createActionCreator({
  actionKey: 'Modal.resolve',
  callback: (payload?: unknown) => payload,
});
export const ModalReject = createActionCreator({ actionKey: 'Modal.reject', callback: () => undefined });
