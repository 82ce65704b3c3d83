import { Image, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { fonts } from '@/theme/fonts';
import { assetsImages } from '@/theme/images/assetsImages';
import { palette } from '@/theme/palettes';

/** The height of the tabs, which cover the top of both feeds. */
export const DISCOVER_TABS_HEIGHT = 55;

type Props = {
  titles: readonly string[];
  index: number;
  onPress: (index: number) => void;
  /** The position of the feeds: 0 for the first, 1 for the second. */
  position: SharedValue<number>;
};

/** The titles of both feeds around the logo: white over the images of the first, black over the second. */
export const DiscoverTabs = ({ index, onPress, position, titles }: Props) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    <HeaderLayer
      color={palette.white}
      feedIndex={0}
      logo={assetsImages.corlaWhiteLogo}
      position={position}
      titles={titles}
    />
    <HeaderLayer
      color={palette.black}
      feedIndex={1}
      logo={assetsImages.logo}
      position={position}
      titles={titles}
    />
    {titles.map((title, feedIndex) => (
      <Pressable
        accessibilityLabel={title}
        accessibilityRole="tab"
        aria-selected={feedIndex === index}
        key={title}
        onPress={() => feedIndex !== index && onPress(feedIndex)}
        style={styles.half}
      />
    ))}
  </View>
);

type HeaderLayerProps = Pick<Props, 'position' | 'titles'> & {
  feedIndex: number;
  color: string;
  logo: number;
};

/** The header in the colors of one feed. It fades out as the other feed comes into view. */
function HeaderLayer({ color, feedIndex, logo, position, titles }: HeaderLayerProps) {
  const fadeStyle = useAnimatedStyle(() => ({ opacity: 1 - Math.abs(position.get() - feedIndex) }));
  return (
    <Animated.View aria-hidden pointerEvents="none" style={[styles.layer, fadeStyle]}>
      {titles.map((title, titleIndex) => (
        <View key={title} style={[styles.half, titleIndex === 0 ? styles.left : styles.right]}>
          <View>
            <Text color={color} maxFontSizeMultiplier={1.3} style={styles.title}>
              {title}
            </Text>
            <Underline color={color} feedIndex={titleIndex} position={position} />
          </View>
        </View>
      ))}
      <Image resizeMode="contain" source={logo} style={styles.logo} />
    </Animated.View>
  );
}

function Underline({
  color,
  feedIndex,
  position,
}: Pick<HeaderLayerProps, 'color' | 'feedIndex' | 'position'>) {
  const fadeStyle = useAnimatedStyle(() => ({ opacity: 1 - Math.abs(position.get() - feedIndex) }));
  return <Animated.View style={[styles.line, { backgroundColor: color }, fadeStyle]} />;
}

const LOGO_SIZE = { height: 31, width: 72 };
const LOGO_CLEARANCE = 31 + LOGO_SIZE.width / 2;

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: DISCOVER_TABS_HEIGHT },
  half: { flex: 1, justifyContent: 'center' },
  left: { alignItems: 'flex-end', paddingRight: LOGO_CLEARANCE },
  right: { alignItems: 'flex-start', paddingLeft: LOGO_CLEARANCE },
  line: { height: 1, marginTop: 2 },
  logo: {
    ...LOGO_SIZE,
    left: '50%',
    marginLeft: -LOGO_SIZE.width / 2,
    position: 'absolute',
    top: (DISCOVER_TABS_HEIGHT - LOGO_SIZE.height) / 2,
  },
  layer: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  title: { fontFamily: fonts.secondary, fontSize: 12, letterSpacing: 1, textTransform: 'uppercase' },
});
