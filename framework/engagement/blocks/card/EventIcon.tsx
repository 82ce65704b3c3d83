import Svg, { Path } from 'react-native-svg';

/** The paths of the icons, in a 24 × 24 view box. */
const paths = {
  when: 'M3 5.5H21V21H3ZM3 10H21M7.5 3V7M16.5 3V7',
  time: 'M12 3A9 9 0 1 0 12 21 9 9 0 1 0 12 3ZM12 7V12L15.5 14.5',
  where:
    'M12 22C7 16 5 12.8 5 9A7 7 0 0 1 19 9C19 12.8 17 16 12 22ZM12 6.5A2.5 2.5 0 1 0 12 11.5 2.5 2.5 0 1 0 12 6.5Z',
  why: 'M12 3L14.7 9 21 9.7 16.3 14 17.6 20.5 12 17.2 6.4 20.5 7.7 14 3 9.7 9.3 9Z',
} as const;

type Props = { name: keyof typeof paths; width: number; height?: number };

/** The icon before a line of an event: its date, time, place, or occasion. */
export const EventIcon = ({ name, width, height = width }: Props) => (
  <Svg aria-hidden height={height} viewBox="0 0 24 24" width={width}>
    <Path d={paths[name]} fill="none" stroke="#000" strokeLinejoin="round" strokeWidth={1.5} />
  </Svg>
);
