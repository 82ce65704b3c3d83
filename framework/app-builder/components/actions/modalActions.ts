import { createActionCreator } from '@framework/app-builder/store/actions';

/** The actions that close the modal around a part of a page: with a result, or without one. */
export const ModalResolve = createActionCreator({
  actionKey: 'Modal.resolve',
  callback: (payload?: unknown) => payload,
});
export const ModalReject = createActionCreator({ actionKey: 'Modal.reject', callback: () => undefined });
