import type { ProductFeedProps } from '@framework/engagement/containers/RecommendedProductCards';
import type { TagBarProps } from '@framework/engagement/containers/TagsNavigation';
import type { ReactElement, ReactNode } from 'react';
import type { ImageURISource, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { BlockRegistry } from '../blocks/registry';
import type { EngagementBlock, FeedTag, Story } from '../records';
import type { EngagementService } from '../service/EngagementService';
import type { EngagementContextValue, LinkRequest } from './contexts';
import type { Empty } from './EmptyMessage';

/** The content that a renderer draws: a post, a story, or a whole feed as one record. */
export type Content = Story & {
  readonly empty?: Empty;
  readonly containerStyle?: ViewStyle;
  readonly backArrow?: ViewStyle;
  readonly backArrowPosition?: ViewStyle;
  /** The picture behind the whole story. */
  readonly fullScreenCardImage?: ImageURISource;
  /** The parts of a story that is shown one part at a time. */
  readonly tabbedItems?: readonly EngagementBlock[];
  /** The styles of the greeting, of the title, and of the page number in a carousel. */
  readonly headerTitleStyle?: StyleProp<TextStyle>;
  readonly navBarTitleStyle?: StyleProp<TextStyle>;
  readonly pageCounterStyle?: StyleProp<ViewStyle>;
  readonly pageNumberStyle?: StyleProp<TextStyle>;
  /** A light upper edge, which fades in between these two scroll positions. */
  readonly storyGradient?: { enabled?: boolean; startFadePosition?: number; endFadePosition?: number };
};

type Handlers = Pick<
  EngagementContextValue,
  'handleBackPress' | 'handleDeepLink' | 'handleNavigateToPost' | 'handleVideoModalOpen'
> & { handleModalOpen?: (request: LinkRequest) => void };

/** The setup that all renderers of an app share. Its handlers are used where a renderer is given none. */
export type EngagementSetup = Handlers &
  Pick<
    EngagementContextValue,
    | 'createEnvironment'
    | 'handleAttributeChange'
    | 'plausibleService'
    | 'portalComponents'
    | 'userPreferencesService'
  > & {
    api: EngagementService;
    registry: BlockRegistry;
  };

export type EngagementProps = Handlers &
  ProductFeedProps &
  TagBarProps &
  Pick<EngagementContextValue, 'cardPosition' | 'dynamicData' | 'language' | 'touchableActiveOpacity'> & {
    json: Content;
    /** The id and name of the post that is drawn. */
    id?: string;
    name?: string;
    /** Shows posts as pages that fill the screen, in place of a list. */
    stacked?: boolean;
    /** Shows recommended products as such pages. */
    aiFeed?: boolean;
    /**
     * Shows a story on a sheet that comes up from below. The cross is at its top, or with `animateScroll` at the foot
     * of the screen.
     */
    animate?: boolean;
    animateScroll?: boolean;
    /** Called as the sheet closes. */
    onBack?: () => void;
    /** Shows posts side by side. The times are in milliseconds. */
    renderType?: 'carousel';
    autoplay?: boolean;
    autoplayDelay?: number;
    autoplayInterval?: number;
    /** Greets the shopper above the list, by this name. */
    welcomeHeader?: boolean;
    headerName?: string;
    /** A title over the content. */
    navBarTitle?: string;
    /** Shows the content as a story, with a button that leaves it. */
    backButton?: boolean;
    renderBackButton?: (leave: () => void) => ReactNode;
    backArrowPositionStyle?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** For content inside a view that scrolls already. */
    noScrollView?: boolean;
    /** Loads the feed anew, filtered by the tag if one was pressed. */
    refreshControl?: (tagId?: string) => void;
    isLoading?: boolean;
    hideEmptyMessage?: boolean;
    renderEmpty?: () => ReactElement;
    renderHeader?: () => ReactNode;
    showTagsNav?: boolean;
    availableTags?: readonly FeedTag[];
  };
