import { noteMove } from '@platform/pressGuard';
import { useEffect } from 'react';
import { type ModalProps, Modal as PlatformModal } from 'react-native';

/** The platform's window over the screen. Of two quick taps that close it, the second does not press what is below. */
export function Modal(props: ModalProps) {
  const { visible = true } = props;
  useEffect(() => {
    if (!visible) return;
    noteMove();
    return noteMove;
  }, [visible]);
  return <PlatformModal {...props} />;
}
