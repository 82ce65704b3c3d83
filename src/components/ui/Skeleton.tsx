import { Skeleton as BaseSkeleton, type SkeletonProps } from '@framework/ui-kit/Skeleton';
import { usePalette } from '@/theme/styles';

/** The UI kit's skeleton in the theme's grays. */
export function Skeleton(props: SkeletonProps) {
  const { systemBackgroundHover, systemBackgroundSecondary } = usePalette();
  return <BaseSkeleton {...props} color={systemBackgroundSecondary} highlight={systemBackgroundHover} />;
}
