import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { AddressesMixin } from './AddressesMixin';
import { OrdersMixin } from './OrdersMixin';
import { ProfileMixin } from './ProfileMixin';
import { SavedPaymentsMixin } from './SavedPaymentsMixin';
import { SessionMixin } from './SessionMixin';

/** The storefront's customer. Whatever is theirs fails before any request while nobody is signed in. */
export const AccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  OrdersMixin(AddressesMixin(SavedPaymentsMixin(ProfileMixin(SessionMixin(Parent)))));
