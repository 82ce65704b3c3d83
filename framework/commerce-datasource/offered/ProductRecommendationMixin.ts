import type { Base } from '../base/Base';
import type { Constructor } from '../mixin';
import type { LegacyProduct } from '../records/LegacyProduct';

/** Product recommendations. The storefront does not support them, so the method throws unless it is overridden. */
export const ProductRecommendationMixin = <T extends Constructor<Base>>(Parent: T) =>
  class ProductRecommendation extends Parent {
    fetchProductRecommendations(..._request: unknown[]): Promise<LegacyProduct[]> {
      throw new Error('Not Implemented');
    }
  };
