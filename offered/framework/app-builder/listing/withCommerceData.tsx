import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import type { ProductIndexProps } from '@offered/framework/app-builder/listing/ProductIndexProps';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import type { ListingSource } from './ListingSource';
import type { ProductIndexRecord } from './ProductIndexRecord';
import { joinPages } from './pages';
import { useListingLoader } from './useListingLoader';

export type FetchListing = (source: ListingSource, query: ProductQuery) => Promise<ProductIndexRecord>;

/** Provides the products of a listing. Loads them on mount, and stores all loaded pages. */
export const withCommerceData = (fetch: FetchListing) => (Component: ComponentType<ProductIndexProps>) =>
  function CommerceData(props: ProductIndexProps) {
    const { commerceDataSource, productQuery = {} } = props;
    const [commerceData, setCommerceData] = useState<ProductIndexRecord>();
    const { reload, state } = useListingLoader(setCommerceData);

    const load = async (query: ProductQuery) => {
      if (!commerceDataSource) throw new Error('[props.commerceDataSource] is required');
      return fetch(commerceDataSource, query);
    };
    const restart = () => {
      setCommerceData(undefined);
      reload(() => load(productQuery));
    };
    const loadOnMount = useEffectEvent(restart);
    useEffect(() => loadOnMount(), []);

    return (
      <Component
        {...props}
        commerceData={commerceData}
        commerceLoadData={(record) => (record ? setCommerceData(record) : restart())}
        commerceProviderLoadMore={async (query) => {
          const page = await load(query);
          return commerceData ? joinPages(commerceData, page) : page;
        }}
        hasLoadError={state === 'failed'}
      />
    );
  };
