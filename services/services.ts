import type { Service } from './core/service';
import { engagement } from './engagement/engagement';
import { findCustomerByToken, identity } from './identity/identity';
import { pictures } from './pictures/pictures';
import { remoteConfig } from './remoteConfig/remoteConfig';
import { search } from './search/search';
import { createStorefront } from './storefront/storefront';
import { suggestions } from './storefront/suggestions';

/** Every outside party that has a stand-in here. */
export const services: readonly Service[] = [
  remoteConfig,
  createStorefront(findCustomerByToken),
  suggestions,
  identity,
  pictures,
  engagement,
  search,
];
