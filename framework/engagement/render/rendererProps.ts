import type { ProductFeedProps } from '@framework/engagement/containers/RecommendedProductCards';
import type { TagBarProps } from '@framework/engagement/containers/TagsNavigation';
import type { ReactElement, ReactNode } from 'react';
import type { ImageURISource, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { BlockRegistry } from '../blocks/registry';
import type { EngagementBlock, FeedTag, Story } from '../records';
import type { EngagementService } from '../service/EngagementService';
import type { EngagementContextValue, LinkRequest } from './contexts';
import type { Empty } from './EmptyMessage';

/** What the renderer is given to draw: a post, a story, or a whole feed as one record. */
export type Content = Story & {
  readonly empty?: Empty;
  readonly containerStyle?: ViewStyle;
  readonly backArrow?: ViewStyle;
  readonly backArrowPosition?: ViewStyle;
  /** Lies behind the whole story. */
  readonly fullScreenCardImage?: ImageURISource;
  /** Shown one at a time. */
  readonly tabbedItems?: readonly EngagementBlock[];
  /** Of the greeting, the title, and the number of a post among those beside it. */
  readonly headerTitleStyle?: StyleProp<TextStyle>;
  readonly navBarTitleStyle?: StyleProp<TextStyle>;
  readonly pageCounterStyle?: StyleProp<ViewStyle>;
  readonly pageNumberStyle?: StyleProp<TextStyle>;
  /** Comes up between these two places as the story scrolls. */
  readonly storyGradient?: { enabled?: boolean; startFadePosition?: number; endFadePosition?: number };
};

type Handlers = Pick<
  EngagementContextValue,
  'handleBackPress' | 'handleDeepLink' | 'handleNavigateToPost' | 'handleVideoModalOpen'
> & { handleModalOpen?: (request: LinkRequest) => void };

/** What all posts of an app are drawn with. Its handlers stand in for those that a renderer is not given. */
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
    /** Of the post that is drawn. */
    id?: string;
    name?: string;
    /** Pages that fill the screen, in place of a list. */
    stacked?: boolean;
    /** The same for products that the service has chosen. */
    aiFeed?: boolean;
    /** A sheet that comes up from below, with a cross at its top; the other one has it at the foot of the screen. */
    animate?: boolean;
    animateScroll?: boolean;
    /** Called as the sheet closes. */
    onBack?: () => void;
    /** One post beside the other. The times are in milliseconds. */
    renderType?: 'carousel';
    autoplay?: boolean;
    autoplayDelay?: number;
    autoplayInterval?: number;
    /** Greets the shopper above the list, by this name. */
    welcomeHeader?: boolean;
    headerName?: string;
    /** Stands over the content. */
    navBarTitle?: string;
    /** Makes it a story, which can be left. */
    backButton?: boolean;
    renderBackButton?: (leave: () => void) => ReactNode;
    backArrowPositionStyle?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** For content that lies in something that scrolls already. */
    noScrollView?: boolean;
    /** Loads anew: by the tag that was pressed, or as before. */
    refreshControl?: (tagId?: string) => void;
    isLoading?: boolean;
    hideEmptyMessage?: boolean;
    renderEmpty?: () => ReactElement;
    renderHeader?: () => ReactNode;
    showTagsNav?: boolean;
    availableTags?: readonly FeedTag[];
  };
