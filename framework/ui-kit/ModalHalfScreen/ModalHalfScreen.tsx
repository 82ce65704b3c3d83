import { Modal } from '@framework/ui-kit/Modal/Modal';
import { HalfScreenSheet, type ModalHalfScreenProps } from './HalfScreenSheet';

/** The kit's sheet over half of the screen, in a modal window. */
export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} Window={Modal} />;
}
