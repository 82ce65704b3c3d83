import { Modal } from '@framework/ui-kit/Modal';
import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';

/** The kit's half-screen sheet, in a modal. */
export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} ModalComponent={Modal} />;
}
