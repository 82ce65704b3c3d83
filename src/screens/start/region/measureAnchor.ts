import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Where a popover hangs from, in the window: the lower edge of what was pressed. */
export type AnchorRect = { x: number; y: number; width: number; height: number };

export async function measureAnchor(ref: RefObject<View | null>): Promise<AnchorRect | undefined> {
  const view = ref.current;
  if (!view?.measureInWindow) return undefined;
  return new Promise((resolve) =>
    view.measureInWindow((x, y, width, height) => resolve({ x, y: y + height, width, height: 1 })),
  );
}
