import { Skeleton } from '@/components/ui/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useGrid } from './grid/useGrid';

const ROW_COUNT = 3;
const GAP = 20;
const TITLE_HEIGHT = 14;
const PRICE_HEIGHT = 10;
/** The height of the text below a tile's price. */
const DETAILS_HEIGHT = 60;

/** The skeleton of a product list. */
export function PIPGhost() {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { columns } = useGrid();
  const imageSize = Math.floor((screenWidth - (columns + 1) * GAP) / columns);
  const bars = Array.from({ length: ROW_COUNT * columns }, (_tile, index) => {
    const left = GAP + (index % columns) * (imageSize + GAP);
    const top = Math.floor(index / columns) * (imageSize + TITLE_HEIGHT + PRICE_HEIGHT + DETAILS_HEIGHT);
    const titleTop = top + imageSize + 4;
    return [
      { height: imageSize, left, top, width: imageSize },
      { height: TITLE_HEIGHT, left, top: titleTop, width: imageSize - 40 },
      { height: PRICE_HEIGHT, left, top: titleTop + TITLE_HEIGHT + 4, width: imageSize - 100 },
    ];
  });
  return <Skeleton bars={bars.flat()} height={screenHeight} style={{ overflow: 'hidden' }} />;
}
