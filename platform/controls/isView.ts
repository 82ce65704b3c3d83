import type { View } from 'react-native';

/** Returns whether an element is a view that can be measured. */
export const isView = (element?: object | null): element is View => !!element && 'measure' in element;
