import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { findShopForPages, type ModalControls } from '@framework/app-builder/loader/shopForPages';
import { PageStoreContext } from '@framework/app-builder/store/pageStore';
import { isObject } from '@framework/guards/isObject';
import { type ComponentType, useContext } from 'react';
import { PageModal } from './PageModal';
import { useRouteData } from './route';

/** The modals that a route offers to its pages, by id. */
type Modals = Readonly<Record<string, ComponentType<ModalControls>>>;

const isModals = (value: unknown): value is Modals =>
  isObject(value) && Object.values(value).every((modal) => typeof modal === 'function');

function useModalTrigger(modalId?: string): () => void {
  const { modals } = useRouteData();
  const page = useContext(PageStoreContext);
  return () => {
    if (!modalId || !isModals(modals) || !Object.hasOwn(modals, modalId)) return;
    const Modal = modals[modalId];
    // Rejected when the modal is closed without a result.
    if (Modal)
      findShopForPages()
        ?.showModal(PageModal, { Modal, page })
        .catch(() => undefined);
  };
}

const BaseModalTrigger = ({ modalId, ...area }: CommonProps & { modalId?: string }) => (
  <TriggerArea {...area} onPress={useModalTrigger(modalId)} />
);

export const ModalTrigger = bindComponent(BaseModalTrigger, { modalId: 'text' });
