import { appBuilder } from './app-builder/appBuilder';
import type { Service } from './core/service';
import { createCustomerAccount } from './customerAccount/customerAccount';
import { engagement } from './engagement/engagement';
import { feedEvents } from './feedEvents/feedEvents';
import { findCustomerByToken, identity } from './identity/identity';
import { staticFiles } from './image-host/files';
import { imageHost } from './image-host/imageHost';
import { remoteConfig } from './remoteConfig/remoteConfig';
import { search } from './search/search';
import { createStorefront } from './storefront/storefront';
import { suggestions } from './storefront/suggestions';
import { returnsPages, tracking } from './tracking/tracking';
import { orderPages } from './vosk/orderPages';
import { createVosk } from './vosk/vosk';
import { website } from './website/website';

/** All local fakes of outside services. */
export const services: readonly Service[] = [
  remoteConfig,
  createStorefront(findCustomerByToken),
  suggestions,
  identity,
  createCustomerAccount(findCustomerByToken),
  createVosk(findCustomerByToken),
  orderPages,
  tracking,
  returnsPages,
  website,
  staticFiles,
  imageHost,
  engagement,
  appBuilder,
  feedEvents,
  search,
];
