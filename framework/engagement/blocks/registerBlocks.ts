import { fieldsOf, readNumberOrText } from '@framework/guards/readers';
import { lazyComponent } from '@platform/network/lazyComponent';
import { CTARow, StackedButtons, TwinCTABlock } from './action/ButtonGroups';
import { CTABlock } from './action/CTABlock';
import { ShareBlock } from './action/ShareBlock';
import { DismissibleBanner } from './banner/DismissibleBanner';
import { Card, Story } from './card/Card';
import { EventBlock, EventCard } from './card/EventCard';
import { FeaturedTopCard, ImageCard, SimpleCard, VideoCard } from './card/MediaCards';
import { CustomCarouselBlock } from './carousel/CustomCarouselBlock';
import { ImageCarouselBlock } from './carousel/ImageCarouselBlock';
import { ImageCarouselV2 } from './carousel/ImageCarouselV2';
import { StackedImageCarousel } from './carousel/StackedImageCarousel';
import { DashboardOrv } from './dashboard/DashboardOrv';
import { defineBlock } from './defineBlock';
import { FullScreenImageCard } from './image/FullScreenImageCard';
import { ImageBlock, ImageWithTextBlock } from './image/ImageBlock';
import { ImageGrid } from './image/ImageGrid';
import { ImageWithOverlay } from './image/ImageWithOverlay';
import { SideBySideImages } from './image/SideBySideImages';
import { InteractiveCountdown } from './interactive/InteractiveCountdown';
import { InteractiveLike } from './interactive/InteractiveLike';
import { InteractivePoll } from './interactive/InteractivePoll';
import { InteractiveQuiz } from './interactive/InteractiveQuiz';
import { InteractiveShare } from './interactive/InteractiveShare';
import { ComponentRow } from './layout/ComponentRow';
import { Container } from './layout/Container';
import { FlexView } from './layout/FlexView';
import { InboxWrapper, WhiteInboxWrapper } from './layout/InboxWrapper';
import { GridWallBlock, ProductCarouselBlock } from './product/ProductLists';
import { RecipeBlock, ShopIngredientsBlock } from './product/RecipeBlock';
import { registerBlocks } from './registry';
import { DividerBlock } from './text/DividerBlock';
import { IconTextBlock, TextWithIconBlock } from './text/IconTextBlock';
import { TextBlock } from './text/TextBlock';
import { TextBannerBlock, TextWithButton } from './text/TextWithButton';
import { TitleWithLink } from './text/TitleWithLink';
import { VideoBlock } from './video/VideoBlock';
import { VideoCarousel } from './video/VideoCarousel';

/** Lazy, so that the code for published pages loads only when a post contains one. */
const LazyPage = lazyComponent(async () => ({
  default: (await import('@framework/app-builder/loader/CreateContent')).CreateContent,
}));

const pageFields = { options: fieldsOf({ appId: readNumberOrText, screenId: readNumberOrText }) };
const CreateContent = defineBlock(pageFields, LazyPage);

/** All block types, by the name used in posts. Getters, so that a block's code runs only once a post contains it. */
registerBlocks({
  Card: () => Card,
  ComponentRow: () => ComponentRow,
  Container: () => Container,
  CreateContent: () => CreateContent,
  CTA: () => CTABlock,
  CTARow: () => CTARow,
  CustomCarousel: () => CustomCarouselBlock,
  DashboardOrv: () => DashboardOrv,
  DismissibleBanner: () => DismissibleBanner,
  Divider: () => DividerBlock,
  Event: () => EventBlock,
  EventCard: () => EventCard,
  FeaturedTopCard: () => FeaturedTopCard,
  FlexView: () => FlexView,
  FullScreenImageCard: () => FullScreenImageCard,
  GridWall: () => GridWallBlock,
  IconText: () => IconTextBlock,
  Image: () => ImageBlock,
  ImageCard: () => ImageCard,
  ImageCarousel: () => ImageCarouselBlock,
  ImageCarouselV2: () => ImageCarouselV2,
  ImageGrid: () => ImageGrid,
  ImageWithOverlay: () => ImageWithOverlay,
  ImageWithText: () => ImageWithTextBlock,
  InboxWrapper: () => InboxWrapper,
  InteractiveCountdown: () => InteractiveCountdown,
  InteractiveLike: () => InteractiveLike,
  InteractivePoll: () => InteractivePoll,
  InteractiveQuiz: () => InteractiveQuiz,
  InteractiveShare: () => InteractiveShare,
  ProductCarousel: () => ProductCarouselBlock,
  RecipeList: () => RecipeBlock,
  Share: () => ShareBlock,
  ShopIngredients: () => ShopIngredientsBlock,
  SideBySideImages: () => SideBySideImages,
  SimpleCard: () => SimpleCard,
  StackedButtons: () => StackedButtons,
  StackedImageCarousel: () => StackedImageCarousel,
  story: () => Story,
  Text: () => TextBlock,
  TextBanner: () => TextBannerBlock,
  TextWithButton: () => TextWithButton,
  TextWithIcon: () => TextWithIconBlock,
  TitleWithLink: () => TitleWithLink,
  TwinCTA: () => TwinCTABlock,
  Video: () => VideoBlock,
  VideoCard: () => VideoCard,
  VideoCarousel: () => VideoCarousel,
  WhiteInboxWrapper: () => WhiteInboxWrapper,
});
