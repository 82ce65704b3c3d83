import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { notImplemented } from '../notImplemented';
import { AddressesMixin } from './AddressesMixin';
import { OrdersMixin } from './OrdersMixin';
import { ProfileMixin } from './ProfileMixin';
import { SessionMixin } from './SessionMixin';

/** Saved payment cards. The storefront does not store any for the app, so every method fails. */
const SavedPaymentsMixin = <T extends Constructor<Base>>(Parent: T) =>
  class SavedPayments extends Parent {
    fetchSavedPayments(..._input: unknown[]) {
      return notImplemented();
    }
    addSavedPayment(..._input: unknown[]) {
      return notImplemented();
    }
    deleteSavedPayment(..._input: unknown[]) {
      return notImplemented();
    }
  };

/** The customer's account. Its methods fail without a request while no customer is signed in. */
export const AccountMixin = <T extends Constructor<Base>>(Parent: T) =>
  OrdersMixin(AddressesMixin(SavedPaymentsMixin(ProfileMixin(SessionMixin(Parent)))));
