import { appBuilder } from './app-builder/appBuilder';
import type { Service } from './core/service';
import { customerAccount } from './customerAccount/customerAccount';
import { engagement } from './engagement/engagement';
import { feedEvents } from './feedEvents/feedEvents';
import { identity } from './identity/identity';
import { staticFiles } from './image-host/files';
import { imageHost } from './image-host/imageHost';
import { remoteConfig } from './remoteConfig/remoteConfig';
import { search } from './search/search';
import { storefront } from './storefront/storefront';
import { suggestions } from './storefront/suggestions';
import { returnsPages, tracking } from './tracking/tracking';
import { orderPages } from './vosk/orderPages';
import { vosk } from './vosk/vosk';
import { website } from './website/website';

/** All local fakes of outside services. */
export const services: readonly Service[] = [
  remoteConfig,
  storefront,
  suggestions,
  identity,
  customerAccount,
  vosk,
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
