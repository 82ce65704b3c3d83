/** Whose events the marketing service takes them for. */
export const marketing: { profile: object } = { profile: {} };

/** The marketing service. Its names of the events of every shop come from the native side. */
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
