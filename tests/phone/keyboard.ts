import { PixelRatio } from 'react-native';
import { createEvents } from './events';

const { source, emit } = createEvents<{ y: number }>();

/** A fake of the native module with this name. */
export const KeyboardEdge = source;

/** Simulates that the open keyboard grows or shrinks. Android reports its position in pixels. */
export const moveKeyboard = (y: number): void => emit({ y: PixelRatio.getPixelSizeForLayoutSize(y) });
