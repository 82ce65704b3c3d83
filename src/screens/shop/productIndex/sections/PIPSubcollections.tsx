import { use } from 'react';
import { getSubcollectionData } from '@/commerce/collections/navImages';
import { useMultiProductIndexQuery } from '@/commerce/products/queries/useMultiProductIndexQuery';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { RecyclingList } from '@/components/ui/RecyclingList';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { useStoreFlag } from '@/core/store/flags';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchAllPages } from '@/state/query/useFetchAllPages';
import { createStyles, useStyles } from '@/theme/styles';
import { GridRow } from '../grid/GridRow';
import { PIPListFooter } from '../grid/PIPListFooter';
import { PIPProductItem } from '../grid/PIPProductItem';
import { useGrid } from '../grid/useGrid';
import { PIPCollectionsCarousel } from '../header/PIPCollectionsCarousel';
import { PIPListHeader } from '../header/PIPListHeader';
import { PIPDataContext } from '../PIPDataContext';
import { PIPEmpty } from '../PIPEmpty';
import { PIPGhost } from '../PIPGhost';
import { usePageRefresh } from '../usePageRefresh';
import { getSubcollectionsOptions } from './getSubcollectionsOptions';
import { joinSections, toSectionItems } from './joinSections';

type Props = {
  /** Called with the title of the visible section. */
  onActiveSection: (title: string) => void;
  scrollWorklet?: ScrollWorklet;
};

/** The subcollections of a collection in one list, each with its title and products. */
export function PIPSubcollections({ onActiveSection, scrollWorklet }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { show_pip_subcollections_carousel: hasCarousel } = useStoreFlag('remoteConfig');
  const { productIndexSubcollections = [], sortOption } = use(PIPDataContext);
  const { push } = useNavigator();
  const { cellWidth, columns } = useGrid();
  const list = useMultiProductIndexQuery(
    getSubcollectionsOptions(
      productIndexSubcollections.map(({ id }) => id),
      sortOption?.id,
    ),
  );
  useFetchAllPages(list);
  const { isRefreshing, refresh } = usePageRefresh({ reload: list.reload });
  const sections = joinSections(infiniteDataToData(list.data, (page) => page?.productIndexes) ?? []);

  return (
    <QueryContent
      empty={<PIPEmpty reload={list.reload} />}
      isEmpty={() => !sections.length && !list.hasNextPage}
      loading={<Loading />}
      query={list}
    >
      {() => (
        <RecyclingList
          footer={
            <PIPListFooter
              handleShowMorePress={list.fetchNextPage}
              hasNextPage={list.hasNextPage}
              isFetchingNextPage={list.isFetchingNextPage}
            />
          }
          getKey={({ key }) => key}
          getType={({ type }) => type}
          header={
            hasCarousel ? (
              <>
                <PIPCollectionsCarousel
                  collections={productIndexSubcollections.map((collection) => ({
                    id: collection.id,
                    title: collection.title,
                    image: getSubcollectionData(collection).image,
                    onPress: () => push(`/shop/pindex/${collection.handle}`),
                  }))}
                />
                <Divider style={styles.divider} />
              </>
            ) : null
          }
          isRefreshing={isRefreshing}
          items={toSectionItems(sections, columns)}
          onRefresh={refresh}
          onVisibleItems={(items) => {
            const [first] = items;
            const topItem = items.find(({ type }) => type === 'header') ?? first;
            if (topItem?.section.title) onActiveSection(topItem.section.title);
          }}
          renderItem={(item) => {
            if (item.type === 'header') return <PIPListHeader productIndex={item.section} />;
            if (item.type === 'divider') return <Divider style={styles.divider} />;
            return (
              <GridRow
                columns={columns}
                items={item.products}
                renderItem={(product) => (
                  <PIPProductItem categoryId={item.section.handle} cellWidth={cellWidth} product={product} />
                )}
              />
            );
          }}
          scrollWorklet={scrollWorklet}
        />
      )}
    </QueryContent>
  );
}

const Loading = () => (
  <>
    <Gap height={18} />
    <PIPGhost />
  </>
);

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  divider: { backgroundColor: separatorPrimary, marginHorizontal: 18, marginTop: 12 },
}));
