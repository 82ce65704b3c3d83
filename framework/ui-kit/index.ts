/**
 * Everything that the kit offers to other packages. Published pages call the components by these names. Inside the kit,
 * components import one another directly. Classes that can be extended are exported without the wrapper that drops
 * `null` props.
 */
import * as components from './components';
import { takeNulls } from './props/takeNulls';

export { ApplePay } from './ApplePay';
export { style as ButtonStyles } from './Button/styles';
export { FullWidth, isGridItem, makeGridItem } from './Grid/gridItem';
export { images } from './images/images';
export { ModalHalfScreenPosition } from './ModalHalfScreen/HalfScreenSheet';
export { style as CategoryBoxStyles } from './offered/CategoryBox/styles';
export { style as CategoryLineStyles } from './offered/CategoryLine/styles';
export { CMSBanner } from './offered/CMSBanner/CMSBanner';
export { withCMSProvider } from './offered/CMSBanner/withCMSProvider';
export { style as LocationItemStyles } from './offered/LocationItem/styles';
export { style as MoreTextStyles } from './offered/MoreText/styles';
export { RecommendationDisplayTypes } from './offered/Reviews/RecommendationDisplayTypes';
export {
  reviewItem as ReviewItemStyles,
  reviewsSummary as ReviewsSummaryStyles,
} from './offered/Reviews/styles';
export { style as SelectorStyles } from './offered/Selector/styles';
export { style as StepperStyles } from './offered/Stepper/styles';
export { TouchableDelay } from './offered/TouchableLink/TouchableDelay';
export { style as ProductItemStyles } from './ProductItem/styles';
export { applyDefaults } from './props/applyDefaults';
export { style as ReviewIndicatorStyles } from './ReviewIndicator/styles';
export { style as SearchBarStyles } from './SearchBar/styles';
export { style as SearchScreenStyles } from './SearchScreen/styles';
export { style as SwatchesStyles } from './Swatches/styles';
export {
  conditionalStyle,
  extractContainerStyles,
  extractFont,
  extractHostStyles,
  extractSandwichedStyles,
} from './style/extractStyles';
export { FormFKStyles, FormStyles } from './style/formStyles';
export { border, color, grays, padding, palette, types, weights } from './style/palette';
export { darken, lighten } from './style/shade';
export { kitI18n as tr, translationKeys as trKeys } from './translation/kitI18n';

/**
 * Runs takeNulls once, when this module is first loaded, and takes the results out by name, so
 * their order here means nothing. A component added to ./components stays unknown to other
 * packages until its name stands in this list too, and a name taken off the list breaks the pages
 * that call it. These constants have no value until the imports above have loaded and takeNulls
 * has returned: a component inside the kit that imported its neighbour from here would close a
 * circle and could read the name too early. Direct imports between components keep that from
 * happening.
 */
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
} = takeNulls(components);
