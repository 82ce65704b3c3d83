import Svg, { Path } from 'react-native-svg';

type Props = {
  /** `share` is in percent of the ring, clockwise from the top. */
  segments: readonly { share: number; color: string }[];
  radius: number;
  lineWidth: number;
};

/** A ring of colored arcs. */
export function SegmentedRing({ lineWidth, radius, segments }: Props) {
  const center = radius + lineWidth;
  const toPoint = (percentage: number) => {
    const angle = (percentage / 50 - 0.5) * Math.PI;
    return `${center + radius * Math.cos(angle)} ${center + radius * Math.sin(angle)}`;
  };
  const arcs = segments.map(({ color, share }, index) => {
    const start = segments.slice(0, index).reduce((sum, segment) => sum + segment.share, 0);
    // An arc that ends where it starts would not be rendered.
    const end = start + Math.min(share, 99.99);
    return {
      color,
      line: `M${toPoint(end)}A${radius} ${radius} 0 ${share > 50 ? 1 : 0} 0 ${toPoint(start)}`,
    };
  });
  return (
    <Svg aria-hidden height={2 * center} width={2 * center}>
      {arcs.map(({ color, line }) => (
        <Path d={line} fill="none" key={line} stroke={color} strokeLinecap="square" strokeWidth={lineWidth} />
      ))}
    </Svg>
  );
}
