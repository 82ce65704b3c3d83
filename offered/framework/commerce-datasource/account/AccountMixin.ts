import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import { notImplemented } from '@offered/framework/commerce-datasource/notImplemented';
import type { CartIdSource } from '../CartIdMixin';
import { AddressesMixin } from './AddressesMixin';
import { ProfileMixin } from './ProfileMixin';
import { SessionMixin } from './SessionMixin';

/** Saved payment cards. The storefront does not store any for the app, so every method fails. */
const SavedPaymentsMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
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
export const AccountMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  AddressesMixin(SavedPaymentsMixin(ProfileMixin(SessionMixin(Parent))));
