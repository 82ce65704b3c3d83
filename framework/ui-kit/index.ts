/**
 * All that the kit offers to others, by name: pages that a server lays out name their components so. Inside the kit,
 * components import one another directly.
 */
export { Modal } from 'react-native';
export { Accordion } from './Accordion/Accordion';
export { ActionBar } from './ActionBar/ActionBar';
export { AddToCart } from './AddToCart/AddToCart';
export { ApplePay } from './ApplePay';
export { Breadcrumbs } from './Breadcrumbs/Breadcrumbs';
export { Button } from './Button/Button';
export { style as ButtonStyles } from './Button/styles';
export { CartCount } from './CartCount/CartCount';
export { CartItem } from './CartItem/CartItem';
export { CartItemDetails } from './CartItem/CartItemDetails';
export { CartItemGhost } from './CartItem/CartItemGhost';
export { VariantCartItem } from './CartItem/VariantCartItem';
export { CategoryBox } from './CategoryBox/CategoryBox';
export { style as CategoryBoxStyles } from './CategoryBox/styles';
export { CategoryLine } from './CategoryLine/CategoryLine';
export { style as CategoryLineStyles } from './CategoryLine/styles';
export { CMSBanner } from './CMSBanner/CMSBanner';
export { CMSBannerCarousel } from './CMSBanner/CMSBannerCarousel';
export { CMSBannerStacked } from './CMSBanner/CMSBannerStacked';
export { withCMSProvider } from './CMSBanner/withCMSProvider';
export { FilterList } from './FilterList/FilterList';
export { FilterListDrilldown } from './FilterList/FilterListDrilldown';
export { Grid } from './Grid/Grid';
export { FullWidth, isGridItem, makeGridItem } from './Grid/gridItem';
export { ImageWithOverlay } from './ImageWithOverlay/ImageWithOverlay';
export { images } from './images/images';
export { Loading } from './Loading/Loading';
export { LocationItem } from './LocationItem/LocationItem';
export { style as LocationItemStyles } from './LocationItem/styles';
export { ModalHalfScreenPosition } from './ModalHalfScreen/HalfScreenSheet';
export { ModalHalfScreen } from './ModalHalfScreen/ModalHalfScreen';
export { MoreText } from './MoreText/MoreText';
export { style as MoreTextStyles } from './MoreText/styles';
export { MultiCarousel } from './MultiCarousel/MultiCarousel';
export { NavArrow } from './NavArrow/NavArrow';
export { NestingButtons } from './NestingButtons/NestingButtons';
export { PageIndicator } from './PageIndicator/PageIndicator';
export { PayPalCheckoutButton } from './PayPalCheckoutButton/PayPalCheckoutButton';
export { Price } from './Price/Price';
export { ProductItem } from './ProductItem/ProductItem';
export { ProductItemBrand } from './ProductItem/ProductItemBrand';
export { ProductItemButton } from './ProductItem/ProductItemButton';
export { ProductItemFavoriteButton } from './ProductItem/ProductItemFavoriteButton';
export { ProductItemImage } from './ProductItem/ProductItemImage';
export { ProductItemPrice } from './ProductItem/ProductItemPrice';
export { ProductItemPromos } from './ProductItem/ProductItemPromos';
export { ProductItemReviews } from './ProductItem/ProductItemReviews';
export { ProductItemSwatches } from './ProductItem/ProductItemSwatches';
export { ProductItemTitle } from './ProductItem/ProductItemTitle';
export { ProductItemVariant } from './ProductItem/ProductItemVariant';
export { ProductMetadata } from './ProductItem/ProductMetadata';
export { style as ProductItemStyles } from './ProductItem/styles';
export { applyDefaults } from './props/applyDefaults';
export { RadioButtonLine } from './RadioButtonLine/RadioButtonLine';
export { RefineActionBar } from './RefineActionBar/RefineActionBar';
export { ReviewIndicator } from './ReviewIndicator/ReviewIndicator';
export { style as ReviewIndicatorStyles } from './ReviewIndicator/styles';
export { RecommendationDisplayTypes } from './Reviews/RecommendationDisplayTypes';
export { ReviewItem } from './Reviews/ReviewItem';
export { ReviewsList } from './Reviews/ReviewsList';
export { ReviewsSummary } from './Reviews/ReviewsSummary';
export { reviewItem as ReviewItemStyles, reviewsSummary as ReviewsSummaryStyles } from './Reviews/styles';
export { SearchBar } from './SearchBar/SearchBar';
export { style as SearchBarStyles } from './SearchBar/styles';
export { SearchModal } from './SearchScreen/SearchModal';
export { SearchScreen } from './SearchScreen/SearchScreen';
export { style as SearchScreenStyles } from './SearchScreen/styles';
export { SelectableList } from './SelectableList/SelectableList';
export { SelectableRow } from './SelectableRow/SelectableRow';
export { Selector } from './Selector/Selector';
export { SelectorList } from './Selector/SelectorList';
export { style as SelectorStyles } from './Selector/styles';
export { Shelf } from './Shelf/Shelf';
export { Step } from './StepIndicator/Step';
export { StepIndicator } from './StepIndicator/StepIndicator';
export { StatelessStepper } from './Stepper/StatelessStepper';
export { Stepper } from './Stepper/Stepper';
export { style as StepperStyles } from './Stepper/styles';
export { Swatch } from './Swatches/Swatch';
export { Swatches } from './Swatches/Swatches';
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
export { TabbedContainer } from './TabbedContainer/TabbedContainer';
export { ToggleButton } from './ToggleButton/ToggleButton';
export { TooltipDisplay } from './TooltipDisplay/TooltipDisplay';
export { Total } from './Totals/Total';
export { Totals } from './Totals/Totals';
export { TouchableDelay } from './TouchableLink/TouchableDelay';
export {
  TouchableHighlightLink,
  TouchableOpacityLink,
  TouchableWithoutFeedbackLink,
} from './TouchableLink/TouchableLink';
export { kitI18n as tr, translationKeys as trKeys } from './translation/kitI18n';
export { ZoomCarousel } from './ZoomCarousel/ZoomCarousel';
