/*
 * Draws a small cross from two strokes. Other props come last on the `Svg`, so callers can
 * override its size.
 */
import { Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

export const CloseSmallIcon = ({ color = '#fff', ...props }: Props) => (
  <Svg fill="none" height={16} viewBox="0 0 17 16" width={17} {...props}>
    <Path
      d="M1.76 1.93 8.66 8.34 1.76 14.75M15.56 14.75 8.66 8.34 15.56 1.93"
      stroke={color}
      strokeWidth={3}
    />
  </Svg>
);
