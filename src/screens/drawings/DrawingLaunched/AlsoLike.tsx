import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { Carousel } from '@/screens/product/carousel/Carousel';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

type Props = { title: string; imageHeight: number; imageWidth: number; onImagePress?: () => void };

/** A carousel of recommended products, below a drawing or the confirmation of an entry. */
export function AlsoLike({ imageHeight, imageWidth, onImagePress, title }: Props) {
  const { data } = useProductIndexQuery({ categoryId: 'cart' });
  const products = infiniteDataToData(data, (page) => page?.products) ?? [];
  if (!products.length) return null;
  return (
    <Carousel
      buttonWidth={imageWidth}
      hasSelectedColor
      imageHeight={imageHeight}
      imageListWrapperPadding={20}
      imageWidth={imageWidth}
      onImagePress={onImagePress}
      products={products}
      spaceBetweenImages={10}
      title={title}
    />
  );
}
