import { createShopifyClient } from './createShopifyClient';
import { getSdk, type Sdk } from './operations/operations';

export const createShopifySdk = (config: Parameters<typeof createShopifyClient>[0]): Sdk =>
  getSdk(createShopifyClient(config));
