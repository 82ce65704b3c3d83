import { type ReactElement, use } from 'react';
import { Gap } from '@/components/ui/Gap';
import { RecyclingList } from '@/components/ui/RecyclingList';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { PIPListHeader } from '../header/PIPListHeader';
import { PIPDataContext } from '../PIPDataContext';
import { CollectionTout, type Tout, useCollectionTout } from './CollectionTout';
import { GridRow } from './GridRow';
import { PIPListFooter } from './PIPListFooter';
import { PIPProductItem } from './PIPProductItem';
import { splitIntoRows } from './splitIntoRows';
import { useGrid } from './useGrid';

type Props = {
  onRefresh?: () => void;
  isRefreshing?: boolean;
  scrollWorklet?: ScrollWorklet;
  /** Rendered above the list's own header, and scrolls with it. */
  top?: ReactElement;
  /** Replaces everything below `top` while there are no products to show. */
  placeholder?: ReactElement | null;
  /** The minimum height of the list's content. */
  minHeight?: number;
  spinnerOffset?: number;
};

type Item = CorlaProduct | { id: 'collection-tout'; tout: Tout | null };

const EMPTY_INDEX: CorlaProductIndex = { id: '', products: [] };

/** The products of a page, in rows. */
export function PIPList({ top, placeholder, minHeight, ...listProps }: Props) {
  const {
    pipFlatListRef,
    productIndex = EMPTY_INDEX,
    productIndexFetchNextPage,
    productIndexHasNextPage,
    productIndexIsFetchingNextPage,
    refinements,
  } = use(PIPDataContext);
  const { cellWidth, columns } = useGrid();
  const tout = useCollectionTout(productIndex);
  const { fullCategoryId, handle, products } = productIndex;
  // For searches, `handle` is the keyword, not a collection.
  const categoryId = fullCategoryId && handle;
  const hasTout = tout !== undefined && !placeholder;
  const items: Item[] = hasTout ? [{ id: 'collection-tout', tout }, ...products] : products;
  const isFiltered = Object.values(refinements).flat().length > 0;
  return (
    <RecyclingList
      {...listProps}
      contentContainerStyle={{ minHeight }}
      footer={
        placeholder ?? (
          <PIPListFooter
            handleShowMorePress={productIndexFetchNextPage}
            hasNextPage={productIndexHasNextPage}
            isFetchingNextPage={productIndexIsFetchingNextPage}
          />
        )
      }
      getKey={([first]) => first?.id ?? ''}
      header={
        <>
          {top}
          {!placeholder && (isFiltered ? <Gap height={20} /> : <PIPListHeader productIndex={productIndex} />)}
        </>
      }
      items={splitIntoRows(items, columns)}
      listRef={pipFlatListRef}
      onNearEnd={placeholder ? undefined : () => void productIndexFetchNextPage()}
      renderItem={(row) => (
        <GridRow
          columns={columns}
          items={row}
          renderItem={(item) =>
            'tout' in item ? (
              item.tout && <CollectionTout cellWidth={cellWidth} tout={item.tout} />
            ) : (
              <PIPProductItem categoryId={categoryId} cellWidth={cellWidth} product={item} />
            )
          }
        />
      )}
    />
  );
}
