import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { i18n, keys } from '@/i18n/i18n';
import { type CarouselEntry, type CarouselItem, Pager, usePager } from './Pager';
import { Pagination } from './Pagination';

type Props<T> = {
  data: readonly T[];
  renderCarouselItem: (entry: CarouselEntry<T>) => ReactNode;
  height: number;
  /** Called when one of the last two items becomes visible. */
  onEndReached?: () => void;
  paginationType?: 'dot' | 'dot-line';
  /** By default, the pagination is below the items. */
  paginationStyle?: StyleProp<ViewStyle>;
};

const PAGINATION_HEIGHT = 12;

/** A horizontal carousel with pagination, for any items. New ones start at the first page. */
export const LoyaltyCarousel = <T extends CarouselItem>(props: Props<T>) => (
  <Carousel {...props} key={props.data[0]?.id} />
);

function Carousel<T extends CarouselItem>({
  data,
  height,
  onEndReached,
  paginationStyle,
  paginationType,
  renderCarouselItem,
}: Props<T>) {
  const { length } = data;
  const pager = usePager(length);

  const isNearEnd = pager.index >= length - 2;
  const handleEndReached = useEffectEvent(() => onEndReached?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each longer list has its own end.
  useEffect(() => {
    if (isNearEnd) handleEndReached();
  }, [isNearEnd, length]);

  const [first] = data;
  if (!first) return null;
  return (
    <View style={CONTAINER_STYLE}>
      {length === 1 ? (
        renderCarouselItem({ isShown: true, item: first })
      ) : (
        <Pager
          data={data}
          height={height + PAGINATION_HEIGHT}
          nextLabel={i18n.string(keys.accessibility.pageRightBtn)}
          pager={pager}
          previousLabel={i18n.string(keys.accessibility.pageLeftBtn)}
          renderItem={renderCarouselItem}
        >
          <Pagination
            length={length}
            position={pager.position}
            style={[
              { alignSelf: 'center', position: 'absolute', top: height + PAGINATION_HEIGHT },
              paginationStyle,
            ]}
            type={paginationType}
          />
        </Pager>
      )}
    </View>
  );
}

/** The side padding of the screens around a carousel, which uses the full width. */
const SCREEN_PADDING = 20;

const CONTAINER_STYLE = { alignItems: 'center', marginHorizontal: -SCREEN_PADDING } as const;
