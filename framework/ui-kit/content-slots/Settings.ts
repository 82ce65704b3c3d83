/** By its definition no name under "invalid" is ever found, so that a request fails until the app names the host. */
const NOWHERE = 'https://host.invalid';

/** The deployment's hosts, for the app to set before it makes a provider. */
export const Settings = {
  productionContentHost: NOWHERE,
  developmentContentHost: NOWHERE,
  /** Knows where an internet address is. */
  geoIPHost: NOWHERE,
};
