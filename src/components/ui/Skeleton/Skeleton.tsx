import { Skeleton as KitSkeleton, type SkeletonProps } from '@framework/ui-kit/Skeleton/Skeleton';
import { usePalette } from '@/components/ui/Text/usePalette';

/** The kit's placeholder in the theme's grays. */
export function Skeleton(props: SkeletonProps) {
  const { systemBackgroundHover, systemBackgroundSecondary } = usePalette();
  return <KitSkeleton {...props} color={systemBackgroundSecondary} highlight={systemBackgroundHover} />;
}
