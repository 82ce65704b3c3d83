import { StatusBar } from 'react-native';
import type { Measurable, ScreenRect } from './measureOnScreen.types';

/** Reports a view's position on the screen. React Native excludes the status bar, which is added here. */
export const measureOnScreen = (view: Measurable, onMeasure: (rect: ScreenRect) => void): void =>
  view.measureInWindow((x, y, width, height) =>
    onMeasure({ x, y: y + (StatusBar.currentHeight ?? 0), width, height }),
  );
