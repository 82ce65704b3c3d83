import { InboxWrapper, WhiteInboxWrapper } from '@framework/engagement/containers/InboxWrapper';
import { CTABlock } from './action/CTABlock';
import { CTARow } from './action/CTARow';
import { ShareBlock } from './action/ShareBlock';
import { StackedButtons } from './action/StackedButtons';
import { TwinCTABlock } from './action/TwinCTABlock';
import { FullScreenImageCard } from './image/FullScreenImageCard';
import { ImageBlock } from './image/ImageBlock';
import { ImageGrid } from './image/ImageGrid';
import { ImageWithOverlay } from './image/ImageWithOverlay';
import { ImageWithTextBlock } from './image/ImageWithTextBlock';
import { SideBySideImages } from './image/SideBySideImages';
import { ComponentRow } from './layout/ComponentRow';
import { Container } from './layout/Container';
import { FlexView } from './layout/FlexView';
import { registerBlocks } from './registry';
import { DividerBlock } from './text/DividerBlock';
import { IconTextBlock } from './text/IconTextBlock';
import { TextBannerBlock } from './text/TextBannerBlock';
import { TextBlock } from './text/TextBlock';
import { TextWithButton } from './text/TextWithButton';
import { TextWithIconBlock } from './text/TextWithIconBlock';
import { TitleWithLink } from './text/TitleWithLink';

/** Every kind of block, by the name that posts give it. */
registerBlocks({
  ComponentRow,
  Container,
  CTA: CTABlock,
  CTARow,
  Divider: DividerBlock,
  FlexView,
  FullScreenImageCard,
  IconText: IconTextBlock,
  Image: ImageBlock,
  ImageGrid,
  ImageWithOverlay,
  ImageWithText: ImageWithTextBlock,
  InboxWrapper,
  Share: ShareBlock,
  SideBySideImages,
  StackedButtons,
  Text: TextBlock,
  TextBanner: TextBannerBlock,
  TextWithButton,
  TextWithIcon: TextWithIconBlock,
  TitleWithLink,
  TwinCTA: TwinCTABlock,
  WhiteInboxWrapper,
});
