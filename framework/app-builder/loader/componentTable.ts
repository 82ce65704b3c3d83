import type { ComponentType } from 'react';
import { AddToBagTrigger } from '../components/actions/AddToBagTrigger';
import { AnchorTrigger } from '../components/actions/AnchorTrigger';
import { SelectProductOptionTrigger } from '../components/actions/SelectProductOptionTrigger';
import { LocalDynamicDataZone } from '../components/app/LocalDynamicDataZone';
import { PortalOutlet } from '../components/app/PortalOutlet';
import { InertTrigger } from '../components/InertTrigger';
import { FilterTrigger } from '../components/index-zone/FilterTrigger';
import { ProductIndexZone } from '../components/index-zone/ProductIndexZone';
import { NextPageTrigger, PreviousPageTrigger } from '../components/index-zone/pageTriggers';
import { RemoveFilterTrigger } from '../components/index-zone/RemoveFilterTrigger';
import { SortTrigger } from '../components/index-zone/SortTrigger';
import { AnimatedFlatList } from '../components/primitives/AnimatedFlatList';
import { RootComponent } from '../components/primitives/RootComponent';
import { SerializableAccordion } from '../components/primitives/SerializableAccordion';
import { SerializableBackgroundImage } from '../components/primitives/SerializableBackgroundImage';
import { SerializableDivider } from '../components/primitives/SerializableDivider';
import { SerializableImage } from '../components/primitives/SerializableImage';
import { SerializableProgressBar } from '../components/primitives/SerializableProgressBar';
import { SerializableReviewIndicator } from '../components/primitives/SerializableReviewIndicator';
import { SerializableSafeAreaView } from '../components/primitives/SerializableSafeAreaView';
import { SerializableScrollView } from '../components/primitives/SerializableScrollView';
import { SerializableText } from '../components/primitives/SerializableText';
import { SerializableToggleButton } from '../components/primitives/SerializableToggleButton';
import { SerializableView } from '../components/primitives/SerializableView';
import { ProductZone } from '../components/product/ProductZone';
import { ProductZoneV2 } from '../components/product/ProductZoneV2';
import {
  AddToCartTrigger,
  DecrementQuantityTrigger,
  IncrementQuantityTrigger,
  SelectOptionTrigger,
} from '../components/product/productTriggers';
import { BackTrigger, LinkOpacityTrigger, LinkTrigger } from '../components/routing/linkTriggers';
import { RoutingZone } from '../components/routing/RoutingZone';
import {
  RefinementSearchTrigger,
  RefinementTrigger,
  SortSearchTrigger,
  SortTriggerV2,
} from '../components/search/listingTriggers';
import { ProductIndexTrigger } from '../components/search/ProductIndexTrigger';
import { ProductIndexZoneV2 } from '../components/search/ProductIndexZoneV2';
import { SearchZone } from '../components/search/SearchZone';
import { SubmitSearchTrigger } from '../components/search/SubmitSearchTrigger';
import { TabContainer } from '../components/tabs/TabContainer';
import { TabTrigger } from '../components/tabs/TabTrigger';
import { TabView } from '../components/tabs/TabView';
import { TabZone } from '../components/tabs/TabZone';
import { SerializableVideoBlock } from '../components/video/SerializableVideoBlock';
import { SerializableWebView } from '../components/web/SerializableWebView';
import { WebViewCheckout } from '../components/web/WebViewCheckout';
import { FormZone } from '../forms/FormZone';
import {
  ResetFormValueTrigger,
  SetFormTouchedTrigger,
  SetFormUntouchedTrigger,
  SetFormValueTrigger,
  SubmitFormTrigger,
} from '../forms/formTriggers';
import { RadioButtonComponent } from '../forms/inputs/RadioButtonComponent';
import { RadioGroupComponent } from '../forms/inputs/RadioGroupComponent';
import { SerializableTextInput } from '../forms/inputs/SerializableTextInput';
import { SerializableRepeater } from '../repeaters/SerializableRepeater';
import {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
  LogoutTrigger,
} from '../zones/account/accountZones';
import { CartProvider } from '../zones/cart/CartProvider';
import { CartZone } from '../zones/cart/CartZone';
import {
  DecrementCartItemQuantityTrigger,
  IncrementCartItemQuantityTrigger,
  RemoveCartItemTrigger,
} from '../zones/cart/cartItemTriggers';
import { CategoryZone } from '../zones/category/CategoryZone';
import { CategoryZoneV2 } from '../zones/category/CategoryZoneV2';
import { ErrorBoundaryComponent } from '../zones/ErrorBoundaryComponent';
import {
  ContentModelZone,
  ContentModelZoneV2,
  ProductGroupsZone,
  ProductListZone,
  ReviewsZone,
  ReviewsZoneV2,
} from '../zones/emptyZones';
import { EndpointZone } from '../zones/endpoint/EndpointZone';
import { getBaseName } from './PageNode';

/** All components that pages can use, by name. The table is loaded with the first visible page, not with the app. */
export const componentTable: Readonly<Record<string, ComponentType<never>>> = {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
  AddToBagTrigger,
  AddToCartTrigger,
  AnchorTrigger,
  AnimatedFlatList,
  BackTrigger,
  BaseContentModelZoneV2: ContentModelZoneV2,
  BaseDecrementCartItemQuantityTrigger: DecrementCartItemQuantityTrigger,
  BaseIncrementCartItemQuantityTrigger: IncrementCartItemQuantityTrigger,
  BaseProductGroupsZone: ProductGroupsZone,
  BaseRemoveCartItemTrigger: RemoveCartItemTrigger,
  CartProvider,
  CartZone,
  CategoryZone,
  CategoryZoneV2,
  ContentModelZone,
  ContentModelZoneV2,
  CreateAccountTrigger: InertTrigger,
  DecrementCartItemQuantityTrigger,
  DecrementQuantityTrigger,
  EndpointZone,
  ErrorBoundaryComponent,
  /** For actions that other apps define. This app defines none, so only the children are rendered. */
  ExternalActionTrigger: SerializableView,
  FilterTrigger,
  FormZone,
  /** Renders only its children, as `RootComponent` does. */
  FrameComponent: RootComponent,
  IncrementCartItemQuantityTrigger,
  IncrementQuantityTrigger,
  LinkOpacityTrigger,
  LinkTrigger,
  LocalDynamicDataZone,
  LoginTrigger: InertTrigger,
  LogoutTrigger,
  MessagingPermissionsTrigger: InertTrigger,
  ModalRejectTrigger: InertTrigger,
  ModalResolveTrigger: InertTrigger,
  ModalTrigger: InertTrigger,
  NextPageTrigger,
  /** Pages have no navigation history, so this leaves the screen. */
  PopTrigger: BackTrigger,
  PortalOutlet,
  PreviousPageTrigger,
  ProductGroupsZone,
  ProductIndexTrigger,
  ProductIndexZone,
  ProductIndexZoneV2,
  ProductListZone,
  ProductZone,
  ProductZoneV2,
  RadioButtonComponent,
  RadioGroupComponent,
  RefinementSearchTrigger,
  RefinementTrigger,
  RemoveCartItemTrigger,
  RemoveFilterTrigger,
  ResetFormValueTrigger,
  ReviewsZone,
  ReviewsZoneV2,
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
  SerializableRepeater,
  SerializableReviewIndicator,
  SerializableSafeAreaView,
  SerializableScrollView,
  SerializableText,
  SerializableTextInput,
  SerializableToggleButton,
  SerializableVideoBlock,
  SerializableView,
  SerializableWebView,
  SetFormTouchedTrigger,
  SetFormUntouchedTrigger,
  SetFormValueTrigger,
  SortSearchTrigger,
  SortTrigger,
  SortTriggerV2,
  SubmitFormTrigger,
  SubmitReviewTrigger: InertTrigger,
  SubmitSearchTrigger,
  TabContainer,
  TabTrigger,
  TabView,
  TabZone,
  WebViewCheckout,
};

/** Finds a component by its type on a page, such as "SerializableTextV22". */
export function findComponent(type: string): ComponentType<never> | undefined {
  const name = getBaseName(type);
  return Object.hasOwn(componentTable, name) ? componentTable[name] : undefined;
}
