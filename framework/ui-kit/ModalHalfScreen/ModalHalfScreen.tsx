import { Modal } from 'react-native';
import { HalfScreenSheet, type ModalHalfScreenProps } from './HalfScreenSheet';

export function ModalHalfScreen(props: ModalHalfScreenProps) {
  return <HalfScreenSheet {...props} Window={Modal} />;
}
