import type { Service } from './core/service';
import { engagement } from './engagement/engagement';
import { findCustomerByToken, identity } from './identity/identity';
import { pictures } from './pictures/pictures';
import { remoteConfig } from './remoteConfig/remoteConfig';
import { createStorefront } from './storefront/storefront';

/** Every outside party that has a stand-in here. */
export const services: readonly Service[] = [
  remoteConfig,
  createStorefront(findCustomerByToken),
  identity,
  pictures,
  engagement,
];
