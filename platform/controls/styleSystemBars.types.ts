import type { ComponentRef } from 'react';
import type { Modal } from 'react-native';

export type ModalWindow = ComponentRef<typeof Modal>;

export type ModalStyle = { isDark: boolean; isTransparent: boolean };
