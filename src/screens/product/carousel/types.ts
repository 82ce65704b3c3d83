import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** The parts and the sizes of each product in a carousel. */
export type CarouselItemProps = {
  imageWidth?: number;
  imageHeight?: number;
  imageStyle?: StyleProp<ImageStyle>;
  buttonWidth?: number;
  hasBottomButton?: boolean;
  hasSelectedColor?: boolean;
  hasHeartIcon?: boolean;
  heartButtonStyle?: StyleProp<ViewStyle>;
  heartIconStyle?: StyleProp<ImageStyle>;
  hidePrice?: boolean;
  onImagePress?: () => void;
  /** The place of the carousel in the feed, which names what is reported of it. */
  event?: 'bag' | 'wishlist' | 'recently_viewed';
  isBagPortal?: boolean;
  /** The product lies beyond the screen's edge until the row is swiped: its images are rendered only then. */
  isFar?: boolean;
};

export type CarouselHeaderProps = {
  title?: string;
  subtitle?: string;
  titleStyles?: StyleProp<TextStyle>;
  subtitleStyles?: StyleProp<TextStyle>;
  showToCategoryButton?: boolean;
  buttonType?: 'none' | 'arrow' | 'text';
  titleButton?: string;
  titleButtonStyles?: StyleProp<ViewStyle>;
  titleButtonCTAStyles?: StyleProp<TextStyle>;
  handleOnPress?: () => void;
  noTopBorder?: boolean;
};

export type CarouselProps = CarouselHeaderProps &
  CarouselItemProps & {
    products: readonly CorlaProduct[];
    bottomCategoryButtonText?: string;
    spaceBetweenImages?: number;
    imageListWrapperPadding?: number;
    containerStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    /** A single product stands at the start, not in the middle. */
    alignLeft?: boolean;
    noSnap?: boolean;
    /** A single product is shown large, with its facts beside it. */
    hasSingleItemStyle?: boolean;
    singleItemWrapper?: StyleProp<ViewStyle>;
    onEndReached?: () => void;
    onEndReachedThreshold?: number;
    /** Shows an outline at the end, for products that are still loading. */
    showGhost?: boolean;
  };
