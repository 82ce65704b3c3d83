import type { ModalControls } from '@framework/app-builder/app-interface/modals';
import { matches } from '@framework/app-builder/store/actions';
import {
  NestedStoreProvider,
  type PageStore,
  StoreProvider,
  useComponentStore,
} from '@framework/app-builder/store/hooks';
import type { ComponentType } from 'react';
import { ModalReject, ModalResolve } from './modalActions';

type Props = ModalControls & { Modal: ComponentType<ModalControls>; page: PageStore };

/** A modal over a page. Its components share the page's store, and its triggers can close it. */
export function PageModal({ Modal, page, reject, resolve }: Props) {
  const store = useComponentStore({
    createInitialState: () => ({}),
    onInit: (created) =>
      created.registerHandler((action) => {
        if (matches(ModalResolve)(action)) resolve(action.payload);
        if (matches(ModalReject)(action)) reject();
      }),
  });
  return (
    <StoreProvider store={page}>
      <NestedStoreProvider store={store} tag="Modal.">
        <Modal reject={reject} resolve={resolve} />
      </NestedStoreProvider>
    </StoreProvider>
  );
}
