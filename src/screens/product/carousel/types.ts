import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

export type CarouselItemProps = {
  imageWidth?: number;
  imageHeight?: number;
  imageStyle?: StyleProp<ImageStyle>;
  buttonWidth?: number;
  /** Shows "Add to Bag" below the product. */
  hasBottomButton?: boolean;
  /** Shows the color's name next to the only product in the bag. */
  hasSelectedColor?: boolean;
  hasHeartIcon?: boolean;
  heartButtonStyle?: StyleProp<ViewStyle>;
  heartIconStyle?: StyleProp<ImageStyle>;
  hidePrice?: boolean;
  onImagePress?: () => void;
  /** The portal that contains the carousel, for analytics events. */
  event?: 'bag' | 'wishlist' | 'recently_viewed';
  isBagPortal?: boolean;
  /** Whether the product is off-screen until the row is swiped. Its images render only then. */
  isOffscreen?: boolean;
};

export type CarouselHeaderProps = {
  title?: string;
  subtitle?: string;
  titleStyles?: StyleProp<TextStyle>;
  subtitleStyles?: StyleProp<TextStyle>;
  /** Shows the button next to the title, which calls `handleOnPress`. */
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
    /** Aligns a single product to the start instead of the center. */
    alignLeft?: boolean;
    noSnap?: boolean;
    /** Shows a single product large, with its details next to it. */
    hasSingleItemStyle?: boolean;
    singleItemWrapper?: StyleProp<ViewStyle>;
    onEndReached?: () => void;
    onEndReachedThreshold?: number;
    /** Shows a skeleton at the end, for products that are still loading. */
    showGhost?: boolean;
  };
