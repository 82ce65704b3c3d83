/**
 * All components of the kit, for other apps, under the names that published pages use for them. This app imports the
 * single files.
 */

export { Modal } from '@framework/ui-kit/Modal';
export { MultiCarousel } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
export { NavArrow } from '@framework/ui-kit/NavArrow';
export { PageIndicator } from '@framework/ui-kit/PageIndicator';
export { SelectableRow } from '@framework/ui-kit/SelectableRow';
export { ToggleButton } from '@framework/ui-kit/ToggleButton';
export { Accordion } from '@offered/framework/ui-kit/Accordion/Accordion';
export { Button } from '@offered/framework/ui-kit/Button/Button';
export { FilterListDrilldown } from '@offered/framework/ui-kit/FilterList/FilterListDrilldown';
export { Grid } from '@offered/framework/ui-kit/Grid/Grid';
export { Loading } from '@offered/framework/ui-kit/Loading/Loading';
export { ReviewIndicator } from '@offered/framework/ui-kit/ReviewIndicator/ReviewIndicator';
export { SelectableList } from '@offered/framework/ui-kit/SelectableList/SelectableList';
export { ActionBar } from './ActionBar/ActionBar';
export { AddToCart } from './AddToCart/AddToCart';
export { Breadcrumbs } from './Breadcrumbs/Breadcrumbs';
export { CartCount } from './CartCount/CartCount';
export { CartItem } from './CartItem/CartItem';
export { CartItemDetails } from './CartItem/CartItemDetails';
export { CartItemGhost } from './CartItem/CartItemGhost';
export { VariantCartItem } from './CartItem/VariantCartItem';
export { CategoryBox } from './CategoryBox/CategoryBox';
export { CategoryLine } from './CategoryLine/CategoryLine';
export { CMSBannerCarousel } from './CMSBanner/CMSBannerCarousel';
export { CMSBannerStacked } from './CMSBanner/CMSBannerStacked';
export { FilterList } from './FilterList/FilterList';
export { ImageWithOverlay } from './ImageWithOverlay/ImageWithOverlay';
export { LocationItem } from './LocationItem/LocationItem';
export { ModalHalfScreen } from './ModalHalfScreen/ModalHalfScreen';
export { MoreText } from './MoreText/MoreText';
export { NestingButtons } from './NestingButtons/NestingButtons';
export { PayPalCheckoutButton } from './PayPalCheckoutButton/PayPalCheckoutButton';
export { Price } from './Price';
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
export { RadioButtonLine } from './RadioButtonLine/RadioButtonLine';
export { RefineActionBar } from './RefineActionBar/RefineActionBar';
export { ReviewItem } from './Reviews/ReviewItem';
export { ReviewsList } from './Reviews/ReviewsList';
export { ReviewsSummary } from './Reviews/ReviewsSummary';
export { SearchBar } from './SearchBar/SearchBar';
export { SearchModal } from './SearchScreen/SearchModal';
export { SearchScreen } from './SearchScreen/SearchScreen';
export { Selector } from './Selector/Selector';
export { SelectorList } from './Selector/SelectorList';
export { Shelf } from './Shelf/Shelf';
export { Step } from './StepIndicator/Step';
export { StepIndicator } from './StepIndicator/StepIndicator';
export { StatelessStepper } from './Stepper/StatelessStepper';
export { Stepper } from './Stepper/Stepper';
export { Swatch } from './Swatches/Swatch';
export { Swatches } from './Swatches/Swatches';
export { TabbedContainer } from './TabbedContainer/TabbedContainer';
export { TooltipDisplay } from './TooltipDisplay/TooltipDisplay';
export { Total } from './Totals/Total';
export { Totals } from './Totals/Totals';
export {
  TouchableHighlightLink,
  TouchableOpacityLink,
  TouchableWithoutFeedbackLink,
} from './TouchableLink/TouchableLink';
export { ZoomCarousel } from './ZoomCarousel/ZoomCarousel';
