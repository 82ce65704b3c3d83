import { env } from '@framework/env/env';

export const isUATEnv = env._envType === 'uat';
export const isProdEnv = !isUATEnv;
export const isInternalBuild = env._buildType === 'internal';

export const ONE_SECOND_IN_MS = 1000;
export const ONE_MINUTE_IN_MS = 60 * ONE_SECOND_IN_MS;
export const ONE_HOUR_IN_MS = 60 * ONE_MINUTE_IN_MS;
export const ONE_DAY_IN_MS = 24 * ONE_HOUR_IN_MS;

/** The least time between two renewals of a token. */
export const RENEWAL_GAP_MS = 2 * ONE_SECOND_IN_MS;

/** How long a drawing's entry is shown after the drawing has ended. */
export const DRAWING_VALID_TIME = 14 * ONE_DAY_IN_MS;

/** The maximum number of empty pages that are fetched in a row. */
export const MAX_PAGE_QUERIES = 20;
export const MAX_SEARCH_PAGE_QUERIES = 5;

/** How often a throttled storefront request is retried. */
export const MAX_RETRIES = 4;

export const HIT_SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

/** The base width of a product tile, which decides a grid's number of columns. */
export const BASE_PIP_IMAGE_SIZE = 172;
export const BASE_PIP_ITEM_MARGIN = 12;

/* Keys of cart-line attributes. */

/** The app-check token of any product that requires one, not only of a drawing's entry. */
export const APP_CHECK_TOKEN_KEY = '_psdtxavv_yhmkl_e3';
export const ENTRY_HASH_KEY = '_mac_hash';
export const ENTRY_EMAIL_KEY = 'email';
export const ENTRY_PRODUCT_TITLE_KEY = 'title';

/** Names of people have letters of any script, spaces, hyphens and apostrophes, but none of these. */
export const nameRegExp = /^[^!"#$%&()*+/:;<=>?@[\\\]^`{|}~]+$/;
