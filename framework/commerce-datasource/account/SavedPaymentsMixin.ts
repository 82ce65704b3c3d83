import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import { notImplemented } from '../notImplemented';

/** The platform keeps no cards for the app. */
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
