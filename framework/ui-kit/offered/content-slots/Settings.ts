/** Host names under "invalid" never exist, so every request fails until the app sets the real host. */
const NOWHERE = 'https://host.invalid';

/** The hosts of the content slots. The app must set them before it creates a provider. */
export const Settings = {
  productionContentHost: NOWHERE,
  developmentContentHost: NOWHERE,
  /** Returns the location of an IP address. */
  geoIPHost: NOWHERE,
};
