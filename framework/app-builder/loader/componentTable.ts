import type { ComponentType } from 'react';
import { AnchorTrigger } from '../components/AnchorTrigger';
import {
  BackTrigger,
  LinkOpacityTrigger,
  LinkTrigger,
  LocalDynamicDataZone,
  PortalOutlet,
} from '../components/feed';
import { FilterTrigger, RemoveFilterTrigger } from '../components/index-zone/FilterTrigger';
import { ProductIndexZone } from '../components/index-zone/ProductIndexZone';
import { NextPageTrigger, PreviousPageTrigger } from '../components/index-zone/pageTriggers';
import { SortTrigger } from '../components/index-zone/SortTrigger';
import { AnimatedFlatList } from '../components/primitives/AnimatedFlatList';
import { SerializableBackgroundImage, SerializableImage } from '../components/primitives/images';
import { RootComponent } from '../components/primitives/RootComponent';
import { SerializableAccordion } from '../components/primitives/SerializableAccordion';
import { SerializableDivider } from '../components/primitives/SerializableDivider';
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
  AddToBagTrigger,
  AddToCartTrigger,
  DecrementQuantityTrigger,
  IncrementQuantityTrigger,
  SelectOptionTrigger,
  SelectProductOptionTrigger,
} from '../components/product/productTriggers';
import {
  RefinementSearchTrigger,
  RefinementTrigger,
  SortSearchTrigger,
  SortTriggerV2,
  SubmitSearchTrigger,
} from '../components/search/listingTriggers';
import { ProductIndexTrigger, ProductIndexZoneV2 } from '../components/search/ProductIndexZoneV2';
import { SearchZone } from '../components/search/SearchZone';
import { TabContainer, TabTrigger, TabView, TabZone } from '../components/tabs';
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
import { RadioButtonComponent, RadioGroupComponent } from '../forms/inputs/radioButtons';
import { SerializableTextInput } from '../forms/inputs/SerializableTextInput';
import { SerializableRepeater } from '../repeaters/SerializableRepeater';
import {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
  LogoutTrigger,
} from '../zones/accountZones';
import {
  CartProvider,
  CartZone,
  DecrementCartItemQuantityTrigger,
  IncrementCartItemQuantityTrigger,
  RemoveCartItemTrigger,
} from '../zones/cartZone';
import { CategoryZone, CategoryZoneV2 } from '../zones/categoryZones';
import { ErrorBoundaryComponent } from '../zones/ErrorBoundaryComponent';
import {
  ContentModelZone,
  ContentModelZoneV2,
  InertTrigger,
  ProductGroupsZone,
  ProductListZone,
  ReviewsZone,
  ReviewsZoneV2,
  RoutingZone,
} from '../zones/emptyZones';
import { EndpointZone } from '../zones/endpoint/EndpointZone';
import { getBaseName } from './readPage';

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
