import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import type { LegacyProduct } from '../records/LegacyProduct';

/** Product recommendations. The storefront has none, so the method fails unless an outer mixin overrides it. */
export const ProductRecommendationMixin = <T extends Constructor<Base>>(Parent: T) =>
  class ProductRecommendation extends Parent {
    fetchProductRecommendations(..._request: unknown[]): Promise<LegacyProduct[]> {
      throw new Error('Not Implemented');
    }
  };
