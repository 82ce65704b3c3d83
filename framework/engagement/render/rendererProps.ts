import type { TagBarProps } from '@framework/engagement/containers/TagsNavigation';
import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { blocks, imageField } from '../blocks/fields';
import type { FeedTag, Story } from '../records';

export const readContent = fieldsOf({
  id: readText,
  name: readText,
  private_type: readText,
  private_blocks: blocks,
  empty: fieldsOf({ message: readText, textStyle: readTextStyle }),
  containerStyle: readBoxStyle,
  backArrow: readImageStyle,
  backArrowPosition: readBoxStyle,
  /** The image behind the whole story. */
  fullScreenCardImage: imageField,
  /** The parts of a story that is shown one part at a time. */
  tabbedItems: blocks,
  /** The styles of the greeting, the title, and the page number in a carousel. */
  headerTitleStyle: readTextStyle,
  navBarTitleStyle: readTextStyle,
  pageCounterStyle: readBoxStyle,
  pageNumberStyle: readTextStyle,
  /** A white gradient at the top, which fades in between these two scroll positions. */
  storyGradient: fieldsOf({
    enabled: readBoolean,
    startFadePosition: readNumber,
    endFadePosition: readNumber,
  }),
});

/** The content of a renderer: a post, a story, or a whole feed as one object. */
export type Content = Read<typeof readContent>;

/** The screen's functions that open the links and stories of a feed. */
export type FeedNavigation = {
  handleDeeplink?: (url: string) => void;
  handleShowStory?: (postId: string) => void;
};

export type EngagementProps = FeedNavigation &
  TagBarProps & {
    json: Story;
    /** The id and name of the rendered post. */
    id?: string;
    name?: string;
    /** Shows posts as full-screen pages instead of a list. */
    stacked?: boolean;
    /** Shows a story on a sheet that slides up from below, with a close button at its top. */
    animate?: boolean;
    /** Shows a story on such a sheet, but with the close button at the bottom of the screen. */
    animateScroll?: boolean;
    /** Called as the sheet closes, and before a product's URL opens from a story without a sheet. */
    onBack?: () => void;
    /** Shows posts side by side. Times are in milliseconds. */
    renderType?: 'carousel';
    autoplay?: boolean;
    autoplayDelay?: number;
    autoplayInterval?: number;
    /** Greets the shopper above the list, by this name. */
    welcomeHeader?: boolean;
    headerName?: string;
    /** A title over the content. */
    navBarTitle?: string;
    /** Shows the content as a story with a back button. */
    backButton?: boolean;
    /** Called with the id of the story that is closed. */
    handleBackPress?: (postId?: string) => void;
    containerStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** For content inside another scroll view. */
    noScrollView?: boolean;
    /** Reloads the feed, filtered by the tag if one was pressed. */
    refreshControl?: (tagId?: string) => void;
    isLoading?: boolean;
    hideEmptyMessage?: boolean;
    renderEmpty?: () => ReactElement;
    renderHeader?: () => ReactNode;
    showTagsNav?: boolean;
    availableTags?: readonly FeedTag[];
  };
