import { Layer } from '@framework/ui-kit/state/Layer';
import { fitModalBars } from '@platform/controls/fitModalBars';
import type { ModalWindow } from '@platform/controls/fitModalBars.types';
import { noteTransition } from '@platform/controls/pressGuard';
import { useEffect, useRef } from 'react';
import { type ModalProps, Modal as PlatformModal } from 'react-native';

type Props = ModalProps & {
  /** Whether the content is dark, which requires light icons in the system bars. */
  isDark?: boolean;
};

/** The platform's modal. A quick second tap after closing does not press the screen below. */
export function Modal({ isDark = false, onShow, ...props }: Props) {
  const { transparent: isTransparent = false, visible = true } = props;
  const window = useRef<ModalWindow>(null);
  useEffect(() => {
    if (!visible) return;
    noteTransition();
    return noteTransition;
  }, [visible]);
  const handleShow: ModalProps['onShow'] = (event) => {
    fitModalBars(window.current, { isDark, isTransparent });
    onShow?.(event);
  };
  return (
    <Layer isOpen={visible}>
      <PlatformModal {...props} onShow={handleShow} ref={window} />
    </Layer>
  );
}
