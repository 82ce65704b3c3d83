import { Modal } from '@framework/ui-kit/Modal/Modal';
import { HalfScreenSheet, type ModalHalfScreenProps } from './HalfScreenSheet';

export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} Window={Modal} />;
}
