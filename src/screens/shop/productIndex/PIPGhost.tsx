import { Skeleton } from '@/components/ui/Skeleton/Skeleton';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useGrid } from './grid/useGrid';

const ROWS = 3;
const GAP = 20;
const TITLE_HEIGHT = 14;
const PRICE_HEIGHT = 10;
/** The height of the texts below a tile's price. */
const REST = 60;

/** The skeleton of a product list. */
export function PIPGhost() {
  const { screenHeight, screenWidth } = useScreenDimensions();
  const { columns } = useGrid();
  const side = Math.floor((screenWidth - (columns + 1) * GAP) / columns);
  const bars = Array.from({ length: ROWS * columns }, (_tile, index) => {
    const left = GAP + (index % columns) * (side + GAP);
    const top = Math.floor(index / columns) * (side + TITLE_HEIGHT + PRICE_HEIGHT + REST);
    const titleTop = top + side + 4;
    return [
      { height: side, left, top, width: side },
      { height: TITLE_HEIGHT, left, top: titleTop, width: side - 40 },
      { height: PRICE_HEIGHT, left, top: titleTop + TITLE_HEIGHT + 4, width: side - 100 },
    ];
  });
  return <Skeleton bars={bars.flat()} height={screenHeight} style={{ overflow: 'hidden' }} />;
}
