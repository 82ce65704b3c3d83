import { fieldsOf, type Read, readBoolean, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { LinearGradient } from 'expo-linear-gradient';
import {
  type ColorValue,
  processColor,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { action, blocks, resizeMode, story } from '../blocks/fields';
import { toNumber } from '../render/insets';
import { toFlexAlignment } from '../render/placement';
import { PostBlocks } from '../render/renderBlock';

const media = fieldsOf({
  /** "video"; anything else counts as an image. */
  type: readText,
  src: readText,
  settings: fieldsOf({
    autoPlay: readBoolean,
    repeat: readBoolean,
    muted: readBoolean,
    resizeMode,
    showProgressBar: readBoolean,
  }),
});

export type PageMedia = Read<typeof media>;

const area = fieldsOf({ options: fieldsOf({ verticalAlignment: readText }), private_blocks: blocks });

export const readPage = fieldsOf({
  story,
  actions: action,
  containers: fieldsOf({
    /** The padding in `style` applies to the areas. */
    backgroundContainer: fieldsOf({ media, style: readBoxStyle, progressBarContainerStyle: readBoxStyle }),
    topContainer: area,
    middleContainer: area,
    bottomContainer: area,
  }),
});

/** A full-screen post. */
export type Page = Read<typeof readPage>;

type Props = { page: Page; onPress: () => void };

/** The three areas of a page, one above the other, which are pressed as one. */
export function PageAreas({ onPress, page: { actions, containers = {} } }: Props) {
  const { backgroundContainer, bottomContainer, middleContainer, topContainer } = containers;
  const { style } = backgroundContainer ?? {};
  return (
    <>
      <PageGradient
        color={style?.backgroundColor}
        coversPage={[topContainer, middleContainer].some((upper) => upper?.private_blocks?.length)}
      />
      <SafeAreaView edges={EDGES} style={styles.fill}>
        <Pressable
          // A page with an action runs it wherever it is pressed; on others, each block handles its own presses. The
          // page has no button role, because it may contain buttons.
          accessible={Boolean(actions?.type)}
          accessibilityRole={actions?.type ? 'link' : undefined}
          activeOpacity={1}
          onPress={onPress}
          style={[styles.fill, getPagePadding(style)]}
        >
          {Object.entries({ topContainer, middleContainer, bottomContainer }).map(([name, container]) => (
            <View
              key={name}
              style={[
                styles.area,
                { justifyContent: toFlexAlignment(container?.options?.verticalAlignment) },
              ]}
            >
              <PostBlocks
                blocks={container?.private_blocks?.map((block) => ({ ...block, bgPadding: style }))}
              />
            </View>
          ))}
        </Pressable>
      </SafeAreaView>
    </>
  );
}

/** The enclosing screen already handles the safe areas at the sides. */
const EDGES = ['top', 'bottom'] as const;

type PageGradientProps = { color?: ColorValue; coversPage: boolean };

/**
 * On a low screen, large text extends beyond the part of the image that is designed for text. The image then fades into
 * the page's background color: behind the text at the bottom, or everywhere if there is also text above that.
 */
function PageGradient({ color, coversPage }: PageGradientProps) {
  const { fontScale, height } = useWindowDimensions();
  if (height / fontScale > MIN_HEIGHT) return null;
  // Editors may enter an invalid color, which gradients don't accept.
  if (!color || typeof processColor(color) !== 'number') return null;
  return (
    <LinearGradient
      colors={[coversPage ? color : 'transparent', color]}
      locations={GRADIENT_LOCATIONS}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.gradient]}
      testID="shade"
    />
  );
}

/** The height in which text of the default size fits below the middle of an image. */
const MIN_HEIGHT = 560;
/** The start and end of the fade, as fractions of the page's height. */
const GRADIENT_LOCATIONS = [0.1, 0.45] as const;

const paddings = ['paddingTop', 'paddingLeft', 'paddingBottom', 'paddingRight'] as const;

const getPagePadding = (style: ViewStyle = {}): ViewStyle =>
  Object.fromEntries(paddings.map((name) => [name, toNumber(style[name])]));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gradient: { opacity: 0.6 },
  area: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
