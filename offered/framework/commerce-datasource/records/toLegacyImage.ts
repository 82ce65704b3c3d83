import type { CommerceImage } from '@framework/shop-records/CommerceProduct';
import type { ImageFragment } from '@framework/storefront-api/fragments.generated';

export const toLegacyImage = ({
  originalSrc,
  width,
  height,
}: Pick<ImageFragment, 'originalSrc' | 'width' | 'height'>): CommerceImage => ({
  uri: originalSrc,
  width: width || undefined,
  height: height || undefined,
});
