import type { ImageFragment } from '@framework/storefront-api/fragments.generated';
import type { CommerceImage } from './CommerceProduct';

export const normalizeImage = ({
  originalSrc,
  width,
  height,
}: Pick<ImageFragment, 'originalSrc' | 'width' | 'height'>): CommerceImage => ({
  uri: originalSrc,
  width: width ?? undefined,
  height: height ?? undefined,
});
