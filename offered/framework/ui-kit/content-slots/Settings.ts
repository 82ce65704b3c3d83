/** Host names under "invalid" never exist, so every request fails until the app sets the real host. */
const UNSET_HOST = 'https://host.invalid';

/** The hosts of the content slots. The app must set them before it creates a provider. */
export const Settings = {
  productionContentHost: UNSET_HOST,
  developmentContentHost: UNSET_HOST,
  /** Returns the location of an IP address. */
  geoIPHost: UNSET_HOST,
};
