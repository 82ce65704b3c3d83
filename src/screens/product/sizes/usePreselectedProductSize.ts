import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import type { CorlaProduct, Variant } from '@/records/shop/CorlaProduct';
import { getStyleQuizAnswers, getStyleQuizAnswersFromVoskCustomer } from '@/reports/attributes/styleQuiz';
import { useProductBadge } from '@/screens/product/badge/getProductBadge';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { findPreferredVariant } from './findPreferredVariant';

/** Returns the variant in the shopper's own size, if it can be bought. Undefined until the size is known. */
export function usePreselectedProductSize({ product }: { product: CorlaProduct }): Variant | undefined {
  const { data: membership } = useVoskCustomerQuery();
  const { data: tags } = useDefinedQuery(customerTagsQuery());
  const { canAddToCart } = useProductBadge(product);
  if (!canAddToCart) return undefined;
  return findPreferredVariant(
    product,
    getStyleQuizAnswersFromVoskCustomer(membership) ?? getStyleQuizAnswers(tags),
  );
}
