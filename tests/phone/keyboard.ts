import { PixelRatio } from 'react-native';
import { createEvents } from './events';

const { source, emit } = createEvents<{ y: number }>();

export const KeyboardEdge = source;

/** Has the open keyboard grow or shrink. Android tells its place in pixels. */
export const moveKeyboard = (y: number): void => emit({ y: PixelRatio.getPixelSizeForLayoutSize(y) });
