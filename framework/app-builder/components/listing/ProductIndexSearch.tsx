import { UnwrappedProductIndex } from './ProductIndex';
import type { ProductIndexProps } from './ProductIndexProps';
import type { FetchListing } from './withCommerceData';
import { withProductIndexData } from './withProductIndexData';

const search: FetchListing = (source, query) => source.search(query.keyword ?? '', query);

/** What is loaded anew for a keyword is searched for, too. */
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

/** The products that a keyword finds. */
export const ProductIndexSearch = withProductIndexData(search)(UnwrappedProductIndexSearch);
