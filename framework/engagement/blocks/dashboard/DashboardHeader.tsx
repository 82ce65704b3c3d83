import { Text } from '@platform/media/text';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type ColorScheme, GREY } from './colorScheme';
import type { DashboardContents } from './contents';
import type { getProgress } from './progress';

type Props = {
  contents: DashboardContents;
  daysToGo: number;
  colorScheme: ColorScheme;
  progress: ReturnType<typeof getProgress>;
};

/** The top of the dashboard: the days left, and a ring that shows the progress. */
export function DashboardHeader({ contents, daysToGo, colorScheme, progress }: Props) {
  const { caption, fonts, subtitle, title } = contents;
  const { groups, percentage } = progress;
  const segments = [
    ...groups
      .map(({ share }, index) => ({ share, color: colorScheme.groups[index]?.progress ?? GREY }))
      .reverse(),
    // The last segment is one percent short, to leave space for its round line caps.
    { share: 99 - percentage, color: GREY },
  ].filter(({ share }) => share > 0);
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text style={[styles.days, fonts?.semiBold]}>
          {contents.daysToGo?.replace('{{days}}', String(daysToGo))}
        </Text>
        <Text style={[styles.title, fonts?.bold]}>{title}</Text>
        <Text style={[styles.subtitle, fonts?.regular]}>{subtitle}</Text>
      </View>
      <View style={styles.ringBox}>
        <SegmentedRing lineWidth={13} radius={55} segments={segments} />
        <View style={styles.count}>
          <Text style={[styles.percentage, fonts?.bold]}>{percentage}%</Text>
          <Text style={[styles.caption, fonts?.regular]}>{caption}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  caption: { fontSize: 12, textAlign: 'center' },
  count: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  days: { fontSize: 13 },
  header: { alignItems: 'center', backgroundColor: '#fff', flexDirection: 'row', padding: 16 },
  percentage: { fontSize: 27 },
  ringBox: { height: 136, width: 136 },
  subtitle: { fontSize: 16 },
  texts: { flex: 1, paddingRight: 16 },
  title: { fontSize: 28, marginTop: 4 },
});

type RingProps = {
  /** `share` is in percent of the ring, clockwise from the top. */
  segments: readonly { share: number; color: string }[];
  radius: number;
  lineWidth: number;
};

/** A ring of colored arcs. */
function SegmentedRing({ lineWidth, radius, segments }: RingProps) {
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
