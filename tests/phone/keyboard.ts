import { PixelRatio } from 'react-native';

type Listener = (edge: { y: number }) => void;

const listeners = new Set<Listener>();

export const KeyboardEdge = {
  addListener(_event: 'onMove', listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

/** Has the open keyboard grow or shrink. Android tells its place in pixels. */
export function moveKeyboard(y: number): void {
  for (const tell of listeners) tell({ y: PixelRatio.getPixelSizeForLayoutSize(y) });
}
