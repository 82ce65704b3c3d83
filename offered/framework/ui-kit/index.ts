/*
 * Everything that the kit exports to other apps. Published pages refer to the components by these names. Inside the
 * kit, components import one another directly. Classes that can be extended are exported without the wrapper that drops
 * `null` props.
 */

import * as components from './components';
import { ignoreNullProps } from './ignoreNullProps';

export { extractContainerStyles, extractHostStyles } from '@framework/ui-kit/style/extractStyles';
export { color, grays, palette, types } from '@framework/ui-kit/style/palette';
export { darken } from '@framework/ui-kit/style/shade';
export { style as ButtonStyles } from '@offered/framework/ui-kit/Button/styles';
export { border } from '@offered/framework/ui-kit/border';
export { FullWidth, isGridItem, makeGridItem } from '@offered/framework/ui-kit/Grid/gridItem';
export { images } from '@offered/framework/ui-kit/images/images';
export { ModalHalfScreenPosition } from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
export { style as ReviewIndicatorStyles } from '@offered/framework/ui-kit/ReviewIndicator/styles';
export { kitI18n as tr, translationKeys as trKeys } from '@offered/framework/ui-kit/translation/kitI18n';
export { ApplePay } from './ApplePay';
export { applyDefaults } from './applyDefaults';
export { style as CategoryBoxStyles } from './CategoryBox/styles';
export { style as CategoryLineStyles } from './CategoryLine/styles';
export { CMSBanner } from './CMSBanner/CMSBanner';
export { withCMSProvider } from './CMSBanner/withCMSProvider';
export { FormFKStyles, FormStyles } from './formStyles';
export { style as LocationItemStyles } from './LocationItem/styles';
export { lighten } from './lighten';
export { style as MoreTextStyles } from './MoreText/styles';
export { style as ProductItemStyles } from './ProductItem/styles';
export { RecommendationDisplayTypes } from './Reviews/RecommendationDisplayTypes';
export {
  reviewItem as ReviewItemStyles,
  reviewsSummary as ReviewsSummaryStyles,
} from './Reviews/styles';
export { style as SearchBarStyles } from './SearchBar/styles';
export { style as SearchScreenStyles } from './SearchScreen/styles';
export { style as SelectorStyles } from './Selector/styles';
export { style as StepperStyles } from './Stepper/styles';
export { style as SwatchesStyles } from './Swatches/styles';
export {
  conditionalStyle,
  extractFont,
  extractSandwichedStyles,
  padding,
  weights,
} from './style';
export { TouchableDelay } from './TouchableLink/TouchableDelay';

export const {
  Accordion,
  ActionBar,
  AddToCart,
  Breadcrumbs,
  Button,
  CMSBannerCarousel,
  CMSBannerStacked,
  CartCount,
  CartItem,
  CartItemDetails,
  CartItemGhost,
  CategoryBox,
  CategoryLine,
  FilterList,
  FilterListDrilldown,
  Grid,
  ImageWithOverlay,
  Loading,
  LocationItem,
  Modal,
  ModalHalfScreen,
  MoreText,
  MultiCarousel,
  NavArrow,
  NestingButtons,
  PageIndicator,
  PayPalCheckoutButton,
  Price,
  ProductItem,
  ProductItemBrand,
  ProductItemButton,
  ProductItemFavoriteButton,
  ProductItemImage,
  ProductItemPrice,
  ProductItemPromos,
  ProductItemReviews,
  ProductItemSwatches,
  ProductItemTitle,
  ProductItemVariant,
  ProductMetadata,
  RadioButtonLine,
  RefineActionBar,
  ReviewIndicator,
  ReviewItem,
  ReviewsList,
  ReviewsSummary,
  SearchBar,
  SearchModal,
  SearchScreen,
  SelectableList,
  SelectableRow,
  Selector,
  SelectorList,
  Shelf,
  StatelessStepper,
  Step,
  StepIndicator,
  Stepper,
  Swatch,
  Swatches,
  TabbedContainer,
  ToggleButton,
  TooltipDisplay,
  Total,
  Totals,
  TouchableHighlightLink,
  TouchableOpacityLink,
  TouchableWithoutFeedbackLink,
  VariantCartItem,
  ZoomCarousel,
} = ignoreNullProps(components);
