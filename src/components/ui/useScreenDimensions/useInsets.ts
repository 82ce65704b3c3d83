import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The safe-area insets in force; 0 each where nothing has reported them. */
export const useInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? NO_INSETS;
