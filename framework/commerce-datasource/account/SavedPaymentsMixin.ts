import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { notImplemented } from '../notImplemented';

/** Saved payment cards. The storefront keeps none for the app, so every method fails. */
export const SavedPaymentsMixin = <T extends Constructor<Base>>(Parent: T) =>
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
