import { AddToBagTrigger } from './actions/AddToBagTrigger';
import { AnchorTrigger } from './actions/AnchorTrigger';
import { SelectProductOptionTrigger } from './actions/SelectProductOptionTrigger';
import { LocalDynamicDataZone } from './app/LocalDynamicDataZone';
import { PortalOutlet } from './app/PortalOutlet';
import { InertTrigger } from './InertTrigger';
import { FilterTrigger } from './index-zone/FilterTrigger';
import { ProductIndexZone } from './index-zone/ProductIndexZone';
import { NextPageTrigger, PreviousPageTrigger } from './index-zone/pageTriggers';
import { RemoveFilterTrigger } from './index-zone/RemoveFilterTrigger';
import { SortTrigger } from './index-zone/SortTrigger';
import { AnimatedFlatList } from './primitives/AnimatedFlatList';
import { RootComponent } from './primitives/RootComponent';
import { SerializableAccordion } from './primitives/SerializableAccordion';
import { SerializableBackgroundImage } from './primitives/SerializableBackgroundImage';
import { SerializableDivider } from './primitives/SerializableDivider';
import { SerializableImage } from './primitives/SerializableImage';
import { SerializableProgressBar } from './primitives/SerializableProgressBar';
import { SerializableReviewIndicator } from './primitives/SerializableReviewIndicator';
import { SerializableSafeAreaView } from './primitives/SerializableSafeAreaView';
import { SerializableScrollView } from './primitives/SerializableScrollView';
import { SerializableText } from './primitives/SerializableText';
import { SerializableToggleButton } from './primitives/SerializableToggleButton';
import { SerializableView } from './primitives/SerializableView';
import { ProductZone } from './product/ProductZone';
import { ProductZoneV2 } from './product/ProductZoneV2';
import {
  AddToCartTrigger,
  DecrementQuantityTrigger,
  IncrementQuantityTrigger,
  SelectOptionTrigger,
} from './product/productTriggers';
import { BackTrigger, LinkOpacityTrigger, LinkTrigger } from './routing/linkTriggers';
import { RoutingZone } from './routing/RoutingZone';
import {
  RefinementSearchTrigger,
  RefinementTrigger,
  SortSearchTrigger,
  SortTriggerV2,
} from './search/listingTriggers';
import { ProductIndexTrigger } from './search/ProductIndexTrigger';
import { ProductIndexZoneV2 } from './search/ProductIndexZoneV2';
import { SearchZone } from './search/SearchZone';
import { SubmitSearchTrigger } from './search/SubmitSearchTrigger';
import { TabContainer } from './tabs/TabContainer';
import { TabTrigger } from './tabs/TabTrigger';
import { TabView } from './tabs/TabView';
import { TabZone } from './tabs/TabZone';
import { SerializableVideoBlock } from './video/SerializableVideoBlock';
import { SerializableWebView } from './web/SerializableWebView';
import { WebViewCheckout } from './web/WebViewCheckout';

/** The components of this folder, by the names that pages use. */
export const components = {
  AddToBagTrigger,
  AddToCartTrigger,
  AnchorTrigger,
  AnimatedFlatList,
  BackTrigger,
  DecrementQuantityTrigger,
  /** For actions that other apps define. This app defines none, so only the children are rendered. */
  ExternalActionTrigger: SerializableView,
  FilterTrigger,
  /** Renders only its children, as `RootComponent` does. */
  FrameComponent: RootComponent,
  IncrementQuantityTrigger,
  LinkOpacityTrigger,
  LinkTrigger,
  LocalDynamicDataZone,
  MessagingPermissionsTrigger: InertTrigger,
  ModalRejectTrigger: InertTrigger,
  ModalResolveTrigger: InertTrigger,
  ModalTrigger: InertTrigger,
  NextPageTrigger,
  /** Pages have no navigation history, so this leaves the screen. */
  PopTrigger: BackTrigger,
  PortalOutlet,
  PreviousPageTrigger,
  ProductIndexTrigger,
  ProductIndexZone,
  ProductIndexZoneV2,
  ProductZone,
  ProductZoneV2,
  RefinementSearchTrigger,
  RefinementTrigger,
  RemoveFilterTrigger,
  RootComponent,
  RoutingZone,
  SearchZone,
  SelectOptionTrigger,
  SelectProductOptionTrigger,
  SerializableAccordion,
  SerializableBackgroundImage,
  SerializableDivider,
  SerializableImage,
  SerializableProgressBar,
  SerializableReviewIndicator,
  SerializableSafeAreaView,
  SerializableScrollView,
  SerializableText,
  SerializableToggleButton,
  SerializableVideoBlock,
  SerializableView,
  SerializableWebView,
  SortSearchTrigger,
  SortTrigger,
  SortTriggerV2,
  SubmitReviewTrigger: InertTrigger,
  SubmitSearchTrigger,
  TabContainer,
  TabTrigger,
  TabView,
  TabZone,
  WebViewCheckout,
};
