import type { Base } from '@framework/commerce-datasource/base/Base';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';

/** Product recommendations. The storefront does not support them, so the method throws unless it is overridden. */
export const ProductRecommendationMixin = <T extends Constructor<Base>>(Parent: T) =>
  class ProductRecommendation extends Parent {
    fetchProductRecommendations(..._request: unknown[]): Promise<LegacyProduct[]> {
      throw new Error('Not Implemented');
    }
  };
