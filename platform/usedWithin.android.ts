import type { RefAttributes } from 'react';
import type { View, ViewProps } from 'react-native';

/** For a view: tells whenever something in it is pressed, a field to type in, too. A finger that scrolls is taken away. */
export const usedWithin = (tell: () => void): ViewProps & RefAttributes<View> => ({ onTouchEnd: tell });
