import { Modal } from '@framework/ui-kit/Modal/Modal';
import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';

/** The kit's half-screen sheet, in a modal. */
export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} ModalComponent={Modal} />;
}
