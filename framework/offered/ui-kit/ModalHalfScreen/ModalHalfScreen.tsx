import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@framework/offered/ui-kit/ModalHalfScreen/HalfScreenSheet';
import { Modal } from '@framework/ui-kit/Modal';

/** The kit's half-screen sheet, in a modal. */
export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} ModalComponent={Modal} />;
}
