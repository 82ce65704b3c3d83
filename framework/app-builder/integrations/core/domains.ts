import type { Lens } from '@framework/app-builder/store/lenses';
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
import type { IntegrationState } from './integrationState';

/** In the order in which instances are cleared. */
export const domainsInitialState = {
  review: reviewDomainInitialState,
  product: productDomainInitialState,
  content: contentDomainInitialState,
};

/** In the order in which actions reach the domains. */
export const createIntegrationDomainStateManagers = <S>({ lens }: { lens: Lens<S, IntegrationState> }) => ({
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
});
