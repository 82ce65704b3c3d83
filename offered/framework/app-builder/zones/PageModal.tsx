import type { ModalControls } from '@framework/app-builder/loader/shopForPages';
import { type PageStore, PageStoreContext } from '@framework/app-builder/store/pageStore';
import { type ComponentType, createContext } from 'react';

/** The functions that close the modal around a component. */
export const ModalContext = createContext<ModalControls | undefined>(undefined);

type Props = ModalControls & { Modal: ComponentType<ModalControls>; page: PageStore };

/** A modal over a page. Its components share the page's store, and its triggers can close it. */
export const PageModal = ({ Modal, page, reject, resolve }: Props) => (
  <PageStoreContext value={page}>
    <ModalContext value={{ reject, resolve }}>
      <Modal reject={reject} resolve={resolve} />
    </ModalContext>
  </PageStoreContext>
);
