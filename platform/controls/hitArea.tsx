import type { CSSProperties } from 'react';
import type { Insets } from 'react-native';

/** Gives the size of the touch area around a control, on each side. */
export function toInsets(hitSlop: Insets | number | null = 0): Required<Insets> {
  const {
    bottom = 0,
    left = 0,
    right = 0,
    top = 0,
  } = typeof hitSlop === 'number'
    ? { bottom: hitSlop, left: hitSlop, right: hitSlop, top: hitSlop }
    : (hitSlop ?? {});
  return { bottom, left, right, top };
}

/**
 * An invisible area that extends the touch area of the control around it. It is drawn as SVG, since that never makes a
 * page scroll.
 */
export function HitArea({ bottom, left, right, top }: Required<Insets>) {
  const area = {
    height: `calc(100% + ${top + bottom}px)`,
    width: `calc(100% + ${left + right}px)`,
    x: -left,
    y: -top,
  };
  return (
    <svg aria-hidden style={frame}>
      <rect fill="transparent" style={area} />
    </svg>
  );
}

const frame: CSSProperties = {
  height: '100%',
  left: 0,
  overflow: 'visible',
  position: 'absolute',
  top: 0,
  width: '100%',
};
