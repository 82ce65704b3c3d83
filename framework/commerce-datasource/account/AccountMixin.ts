import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { AddressesMixin } from './AddressesMixin';
import { OrdersMixin } from './OrdersMixin';
import { ProfileMixin } from './ProfileMixin';
import { SavedPaymentsMixin } from './SavedPaymentsMixin';
import { SessionMixin } from './SessionMixin';

/** The storefront customer's account. Its methods fail without a request while no customer is signed in. */
export const AccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  OrdersMixin(AddressesMixin(SavedPaymentsMixin(ProfileMixin(SessionMixin(Parent)))));
