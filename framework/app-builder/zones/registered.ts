import { CreateAccountTrigger, LoginTrigger, LogoutTrigger } from './account/accountTriggers';
import {
  AccountAddressesZone,
  AccountOrdersZone,
  AccountPaymentMethodsZone,
  AccountZone,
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
import { ContentModelZone } from './content/ContentModelZone';
import { ContentModelZoneV2 } from './content/ContentModelZoneV2';
import { ErrorBoundaryComponent } from './ErrorBoundaryComponent';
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
  BaseRemoveCartItemTrigger: RemoveCartItemTrigger,
  CartProvider,
  CartZone,
  CategoryZone,
  CategoryZoneV2,
  ContentModelZone,
  ContentModelZoneV2,
  CreateAccountTrigger,
  DecrementCartItemQuantityTrigger,
  EndpointZone,
  ErrorBoundaryComponent,
  IncrementCartItemQuantityTrigger,
  LoginTrigger,
  LogoutTrigger,
  RemoveCartItemTrigger,
};
