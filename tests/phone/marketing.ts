/** The profile that the simulated marketing service knows. */
export const marketing: { profile: object } = { profile: {} };

/** A stand-in for the marketing service. Its names for common events come from the native side. */
export const KlaviyoReactNativeSdk = {
  getConstants: () => ({
    EVENT_NAMES: {
      ADDED_TO_CART: 'Added to Cart',
      OPENED_APP: 'Opened App',
      STARTED_CHECKOUT: 'Started Checkout',
      VIEWED_PRODUCT: 'Viewed Product',
    },
    FORMS_AVAILABLE: true,
    LOCATION_AVAILABLE: true,
    PROFILE_KEYS: {},
  }),
  initialize() {},
  registerForInAppForms() {},
  setProfile(profile: object) {
    marketing.profile = profile;
  },
  resetProfile() {
    marketing.profile = {};
  },
  setPushToken() {},
  createEvent() {},
};
