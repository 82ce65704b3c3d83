import type { CSSProperties } from 'react';

/** Lays the browser's own control invisibly over the field that it fills, so that it can be pressed. */
export const unseen: CSSProperties = {
  cursor: 'pointer',
  height: '100%',
  inset: 0,
  opacity: 0,
  position: 'absolute',
  width: '100%',
};
