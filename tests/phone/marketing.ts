type Marketing = {
  isStarted: boolean;
  /** Whether the service may show its forms. This loads the phone's browser, and briefly freezes the app. */
  areFormsAllowed: boolean;
  profile: object;
};

/** The state of the simulated marketing service, with its current profile. */
export const marketing: Marketing = { isStarted: false, areFormsAllowed: false, profile: {} };

/** A fake of the marketing service. Its names for common events come from the native side. */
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
  initialize() {
    marketing.isStarted = true;
  },
  registerForInAppForms() {
    marketing.areFormsAllowed = true;
  },
  setProfile(profile: object) {
    marketing.profile = profile;
  },
  resetProfile() {
    marketing.profile = {};
  },
  setPushToken() {},
  createEvent() {},
};
