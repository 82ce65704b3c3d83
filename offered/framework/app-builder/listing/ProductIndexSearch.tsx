import type { ProductIndexProps } from '@offered/framework/app-builder/listing/ProductIndexProps';
import { UnwrappedProductIndex } from './ProductIndex';
import type { FetchListing } from './withCommerceData';
import { withProductIndexData } from './withProductIndexData';

const search: FetchListing = (source, query) => source.search(query.keyword ?? '', query);

/** A search listing whose products are stored by its parent. Filters and sort options start a new search. */
export const UnwrappedProductIndexSearch = (props: ProductIndexProps) => {
  const { commerceDataSource: source } = props;
  return (
    <UnwrappedProductIndex
      {...props}
      fetchProducts={async (query) => {
        if (!source) throw new Error('A search for products has no source: [props.commerceDataSource]');
        return search(source, query);
      }}
    />
  );
};

/** A listing of the products that match a keyword, which loads them itself. */
export const ProductIndexSearch = withProductIndexData(search)(UnwrappedProductIndexSearch);
