import { noteMove } from '@platform/controls/pressGuard';
import { useEffect } from 'react';
import { type ModalProps, Modal as PlatformModal } from 'react-native';

/** The platform's modal window. A quick second tap after closing does not press the screen below. */
export function Modal(props: ModalProps) {
  const { visible = true } = props;
  useEffect(() => {
    if (!visible) return;
    noteMove();
    return noteMove;
  }, [visible]);
  return <PlatformModal {...props} />;
}
