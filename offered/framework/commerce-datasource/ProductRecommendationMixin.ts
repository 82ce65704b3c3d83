import type { LegacyProduct } from '@framework/shop-records/legacyRecords';
import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import type { ShopifyDataSource } from './ShopifyDataSource';

/** Product recommendations. The storefront does not support them, so the method throws unless it is overridden. */
export const ProductRecommendationMixin = <T extends Constructor<ShopifyDataSource>>(Parent: T) =>
  class ProductRecommendation extends Parent {
    fetchProductRecommendations(..._request: unknown[]): Promise<LegacyProduct[]> {
      throw new Error('Not Implemented');
    }
  };
