import { Modal } from '@framework/ui-kit/Modal/Modal';
import {
  HalfScreenSheet,
  type ModalHalfScreenProps,
} from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';

/** The kit's sheet over half of the screen, in a modal window. */
export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} Window={Modal} />;
}
