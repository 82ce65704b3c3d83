import type { Lens } from '@framework/app-builder/store/lenses';
import {
  accountDomainInitialState,
  createAccountDomainEffect,
  createAccountDomainReducer,
} from '../account/accountDomain';
import {
  analyticsDomainInitialState,
  createAnalyticsDomainEffect,
  createAnalyticsDomainReducer,
} from '../analytics/analyticsDomain';
import { cartDomainInitialState, createCartDomainEffect, createCartDomainReducer } from '../cart/cartDomain';
import {
  contentDomainInitialState,
  createContentDomainEffect,
  createContentDomainReducer,
} from '../content/contentDomain';
import {
  createProductDomainEffect,
  createProductDomainReducer,
  productDomainInitialState,
} from '../product/productDomain';
import {
  createReviewDomainEffect,
  createReviewDomainReducer,
  reviewDomainInitialState,
} from '../review/reviewDomain';
import {
  createSearchDomainEffect,
  createSearchDomainReducer,
  searchDomainInitialState,
} from '../search/searchDomain';
import type { IntegrationState } from './integrationState';

/** The initial state of each commerce domain, in the order in which their instances are cleared. */
export const domainsInitialState = {
  account: accountDomainInitialState,
  analytics: analyticsDomainInitialState,
  review: reviewDomainInitialState,
  search: searchDomainInitialState,
  product: productDomainInitialState,
  cart: cartDomainInitialState,
  content: contentDomainInitialState,
};

/** The reducer and effect of each commerce domain, in the order in which they handle actions. */
export const createIntegrationDomainStateManagers = <S>({ lens }: { lens: Lens<S, IntegrationState> }) => ({
  account: {
    reducer: createAccountDomainReducer({ lens: lens.extendWithPath('domains', 'account') }),
    effect: createAccountDomainEffect({ lens: lens.extendWithPath('domains', 'account') }),
  },
  analytics: {
    reducer: createAnalyticsDomainReducer({ lens: lens.extendWithPath('domains', 'analytics') }),
    effect: createAnalyticsDomainEffect({ lens: lens.extendWithPath('domains', 'analytics') }),
  },
  cart: {
    reducer: createCartDomainReducer({ lens: lens.extendWithPath('domains', 'cart') }),
    effect: createCartDomainEffect({ lens: lens.extendWithPath('domains', 'cart') }),
  },
  content: {
    reducer: createContentDomainReducer({ lens: lens.extendWithPath('domains', 'content') }),
    effect: createContentDomainEffect({ lens: lens.extendWithPath('domains', 'content') }),
  },
  product: {
    reducer: createProductDomainReducer({ lens: lens.extendWithPath('domains', 'product') }),
    effect: createProductDomainEffect({ lens: lens.extendWithPath('domains', 'product') }),
  },
  review: {
    reducer: createReviewDomainReducer({ lens: lens.extendWithPath('domains', 'review') }),
    effect: createReviewDomainEffect({ lens: lens.extendWithPath('domains', 'review') }),
  },
  search: {
    reducer: createSearchDomainReducer({ lens: lens.extendWithPath('domains', 'search') }),
    effect: createSearchDomainEffect({ lens: lens.extendWithPath('domains', 'search') }),
  },
});
