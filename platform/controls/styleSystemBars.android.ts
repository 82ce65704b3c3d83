import { requireNativeModule } from 'expo';
import { findNodeHandle } from 'react-native';
import type { ModalStyle, ModalWindow } from './styleSystemBars.types';

/** See `native/ModalBars.kt`. */
type ModalBars = { fit(modal: number, isDark: boolean, isTransparent: boolean): Promise<void> };

export function styleSystemBars(modal: ModalWindow | null, { isDark, isTransparent }: ModalStyle): void {
  const id = findNodeHandle(modal);
  if (!id) return;
  requireNativeModule<ModalBars>('ModalBars').fit(id, isDark, isTransparent).catch(console.warn);
}
