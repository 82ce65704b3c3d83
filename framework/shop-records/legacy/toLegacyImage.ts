import type { ImageFragment } from '@framework/storefront-api/fragments.generated';
import type { LegacyImage } from './LegacyProduct';

export const toLegacyImage = ({
  originalSrc,
  width,
  height,
}: Pick<ImageFragment, 'originalSrc' | 'width' | 'height'>): LegacyImage => ({
  uri: originalSrc,
  width: width || undefined,
  height: height || undefined,
});
