import { Skeleton } from '@/components/ui/Skeleton/Skeleton';

const IMAGE_SIZE = 235;

/** The skeleton of a carousel's next product. */
export const ProductCarouselGhost = ({ width = IMAGE_SIZE }: { width?: number }) => (
  <Skeleton
    bars={[
      { height: IMAGE_SIZE, width },
      { height: 14, top: 255, width: width - 80 },
      { height: 12, top: 279, width: width - 160 },
      { height: 12, top: 301, width: width - 160 },
    ]}
  />
);
