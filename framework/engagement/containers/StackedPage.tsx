import { fieldsOf, type Read, readBoolean, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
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
import type { EngagementBlock } from '../records';
import { toNumber } from '../render/insets';
import { toFlexAlignment } from '../render/placement';
import type { PostRenderer } from '../render/renderBlock';

const options = fieldsOf({ verticalAlignment: readText });

/** An area of a page: its rendered blocks, and their alignment. */
type PageContainer = { element?: ReactNode; options?: Read<typeof options> };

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

/** The background of a page. Its padding applies to the areas on top of it. */
const background = fieldsOf({ media, style: readBoxStyle, progressBarContainerStyle: readBoxStyle });

const area = fieldsOf({ options, private_blocks: blocks });

const readPost = fieldsOf({
  id: readText,
  name: readText,
  story,
  actions: action,
  containers: fieldsOf({
    backgroundContainer: background,
    topContainer: area,
    middleContainer: area,
    bottomContainer: area,
  }),
});

/** A full-screen post. */
export type StackedPage = EngagementBlock &
  Omit<Read<typeof readPost>, 'containers' | 'id'> & {
    readonly id: string;
    readonly backgroundContainer?: Read<typeof background>;
    readonly topContainer: PageContainer;
    readonly middleContainer: PageContainer;
    readonly bottomContainer: PageContainer;
  };

/** Converts a post to a full-screen page with rendered blocks. */
export function toStackedPage(post: EngagementBlock, { renderAll }: PostRenderer): StackedPage {
  const { containers: _, ...content } = post;
  const { containers = {}, id = '', ...fields } = readPost(post) ?? {};
  const { backgroundContainer, bottomContainer, middleContainer, topContainer } = containers;
  const render = (container?: Read<typeof area>): PageContainer => ({
    element: container?.private_blocks?.length
      ? renderAll(container.private_blocks, { id, name: fields.name }, backgroundContainer?.style)
      : undefined,
    options: container?.options,
  });
  return {
    ...content,
    ...fields,
    id,
    backgroundContainer,
    topContainer: render(topContainer),
    middleContainer: render(middleContainer),
    bottomContainer: render(bottomContainer),
  };
}

type Props = { page: StackedPage; onPress: () => void };

/** The three areas of a page, one above the other, which are pressed as one. */
export function ContentPageContainers({ onPress, page }: Props) {
  const { actions, backgroundContainer, bottomContainer, middleContainer, topContainer } = page;
  const areas = { topContainer, middleContainer, bottomContainer };
  return (
    <>
      <PageGradient
        color={backgroundContainer?.style?.backgroundColor}
        coversPage={Boolean(topContainer.element || middleContainer.element)}
      />
      <SafeAreaView edges={EDGES} style={styles.fill}>
        <Pressable
          // A page with an action runs it wherever it is pressed; on others, each block handles its own presses. The
          // page has no button role, because it may contain buttons.
          accessible={Boolean(actions?.type)}
          accessibilityRole={actions?.type ? 'link' : undefined}
          activeOpacity={1}
          onPress={onPress}
          style={[styles.fill, getPagePadding(backgroundContainer)]}
        >
          {Object.entries(areas).map(([name, { element, options }]) => (
            <View
              key={name}
              style={[styles.area, { justifyContent: toFlexAlignment(options?.verticalAlignment) }]}
            >
              {element}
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

const getPagePadding = ({ style }: Read<typeof background> = {}): ViewStyle =>
  Object.fromEntries(paddings.map((name) => [name, toNumber(style?.[name])]));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  gradient: { opacity: 0.6 },
  area: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
