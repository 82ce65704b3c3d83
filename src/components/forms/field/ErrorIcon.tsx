import { Path, Svg, type SvgProps } from 'react-native-svg';

type Props = Omit<SvgProps, 'color'> & { color?: string };

export function ErrorIcon({ color = '#D22424', ...props }: Props) {
  return (
    <Svg fill="none" height={15} viewBox="0 0 15 15" width={15} {...props}>
      <Path
        d="M7.5 13.75a6.25 6.25 0 1 0 0-12.5 6.25 6.25 0 0 0 0 12.5ZM7.5 5v2.5M7.5 10h.01"
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={1.25}
      />
    </Svg>
  );
}
