import { InertTrigger } from '../components/InertTrigger';
import {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
  LogoutTrigger,
} from './account/accountZones';
import { CartProvider } from './cart/CartProvider';
import { CartZone } from './cart/CartZone';
import {
  DecrementCartItemQuantityTrigger,
  IncrementCartItemQuantityTrigger,
  RemoveCartItemTrigger,
} from './cart/cartItemTriggers';
import { CategoryZone } from './category/CategoryZone';
import { CategoryZoneV2 } from './category/CategoryZoneV2';
import { ErrorBoundaryComponent } from './ErrorBoundaryComponent';
import {
  ContentModelZone,
  ContentModelZoneV2,
  ProductGroupsZone,
  ProductListZone,
  ReviewsZone,
  ReviewsZoneV2,
} from './emptyZones';
import { EndpointZone } from './endpoint/EndpointZone';

/** The components of this folder, by the names that pages use. */
export const zones = {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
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
  EndpointZone,
  ErrorBoundaryComponent,
  IncrementCartItemQuantityTrigger,
  LoginTrigger: InertTrigger,
  LogoutTrigger,
  ProductGroupsZone,
  ProductListZone,
  RemoveCartItemTrigger,
  ReviewsZone,
  ReviewsZoneV2,
};
