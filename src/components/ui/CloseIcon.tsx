/*
 * Draws a cross, 15 by 15 by default. The caller's props come last and can replace the size, but
 * the stroke color is set on the path itself.
 */
import { Path, Svg, type SvgProps } from 'react-native-svg';

export function CloseIcon(props: SvgProps) {
  return (
    <Svg fill="none" height={15} viewBox="0 0 15 15" width={15} {...props}>
      <Path
        d="m1.5 1.5 12 12m-12 0 12-12-12 12Z"
        stroke="#333132"
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={1.5}
      />
    </Svg>
  );
}
