import type { CSSProperties } from 'react';

/** The style of a native input that lies invisibly on top of a custom field, and receives its presses. */
export const invisibleInputStyle: CSSProperties = {
  cursor: 'pointer',
  height: '100%',
  inset: 0,
  opacity: 0,
  position: 'absolute',
  width: '100%',
};
