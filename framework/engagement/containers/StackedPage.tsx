import { isObject } from '@framework/guards/isObject';
import { Pressable } from '@platform/controls/pressable';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { EngagementBlock, Story } from '../records';
import type { EngagementAction } from '../render/contexts';
import type { DrawPost } from '../render/drawBlock';
import { toNumber } from '../render/insets';
import { toPlace } from '../render/placement';
import { listRecords } from '../service/listRecords';

/** An area of a page: the blocks in it, drawn, and where in it they stand. */
export type PageContainer = { element?: ReactNode; options?: { verticalAlignment?: string } };

export type PageMedia = {
  /** "video", or anything else for a picture. */
  type?: string;
  src?: string;
  settings?: {
    autoPlay?: boolean | null;
    repeat?: boolean | null;
    muted?: boolean | null;
    resizeMode?: string | null;
    showProgressBar?: boolean | null;
  };
};

/** The background of a page. Its paddings are those of the areas over it. */
export type BackgroundContainer = {
  media?: PageMedia;
  style?: ViewStyle;
  progressBarContainerStyle?: ViewStyle;
};

/** A post that fills the screen. */
export type StackedPage = EngagementBlock & {
  readonly id: string;
  readonly story?: Story;
  readonly actions?: EngagementAction;
  readonly position?: number;
  readonly backgroundContainer?: BackgroundContainer;
  readonly topContainer: PageContainer;
  readonly middleContainer: PageContainer;
  readonly bottomContainer: PageContainer;
};

type Area = EngagementBlock & { readonly options?: PageContainer['options'] };
type Containers = {
  backgroundContainer?: BackgroundContainer;
  topContainer?: Area;
  middleContainer?: Area;
  bottomContainer?: Area;
};

/** A post as a page that fills the screen, its blocks drawn. */
export function toStackedPage(
  post: EngagementBlock & { containers?: Containers },
  { drawAll }: DrawPost,
): StackedPage {
  const { containers, id = '', ...content } = post;
  const { backgroundContainer, bottomContainer, middleContainer, topContainer } = isObject(containers)
    ? containers
    : {};
  const draw = (area?: Area): PageContainer => ({
    element: listRecords(area?.private_blocks).length
      ? drawAll(area?.private_blocks, { id, name: post.name }, backgroundContainer?.style)
      : undefined,
    options: area?.options,
  });
  return {
    ...content,
    id,
    backgroundContainer,
    topContainer: draw(topContainer),
    middleContainer: draw(middleContainer),
    bottomContainer: draw(bottomContainer),
  };
}

type Props = { page: StackedPage; onPress: () => void };

/** The three areas of a page, one above the other, which are pressed as one. */
export function ContentPageContainers({ onPress, page }: Props) {
  const { actions, backgroundContainer, bottomContainer, middleContainer, topContainer } = page;
  const areas = { topContainer, middleContainer, bottomContainer };
  return (
    <SafeAreaView style={styles.fill}>
      <Pressable
        // A page with an action follows it wherever it is pressed; on others, blocks are pressed by themselves. The
        // page has no role of a button, since there may be buttons in it.
        accessible={Boolean(actions?.type)}
        accessibilityRole={actions?.type ? 'link' : undefined}
        activeOpacity={1}
        onPress={onPress}
        style={[styles.fill, getPagePadding(backgroundContainer)]}
      >
        {Object.entries(areas).map(([name, { element, options }]) => (
          <View key={name} style={[styles.area, { justifyContent: toPlace(options?.verticalAlignment) }]}>
            {element}
          </View>
        ))}
      </Pressable>
    </SafeAreaView>
  );
}

const paddings = ['paddingTop', 'paddingLeft', 'paddingBottom', 'paddingRight'] as const;

const getPagePadding = ({ style }: BackgroundContainer = {}): ViewStyle =>
  Object.fromEntries(paddings.map((name) => [name, toNumber(isObject(style) ? style[name] : 0)]));

const styles = StyleSheet.create({
  fill: { flex: 1 },
  area: { flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
