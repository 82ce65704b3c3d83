import { useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Returns the current safe-area insets; 0 if none were reported. */
export const useInsets = (): EdgeInsets => useContext(SafeAreaInsetsContext) ?? NO_INSETS;
