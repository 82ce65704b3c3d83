import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { styleSystemBars } from '@platform/controls/styleSystemBars';
import type { ModalWindow } from '@platform/controls/styleSystemBars.types';
import { useEffect, useRef } from 'react';
import { type ModalProps, Modal as PlatformModal } from 'react-native';
import { OverlayTracker } from './state/OverlayTracker';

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
    blockAccidentalPresses();
    return blockAccidentalPresses;
  }, [visible]);
  const handleShow: ModalProps['onShow'] = (event) => {
    styleSystemBars(window.current, { isDark, isTransparent });
    onShow?.(event);
  };
  return (
    <OverlayTracker isOpen={visible}>
      <PlatformModal {...props} onShow={handleShow} ref={window} />
    </OverlayTracker>
  );
}
