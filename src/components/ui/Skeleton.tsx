import { Skeleton as BaseSkeleton, type SkeletonProps } from '@framework/ui-kit/Skeleton/Skeleton';
import { usePalette } from '@/components/ui/Text/usePalette';

/** The UI kit's skeleton in the theme's grays. */
export function Skeleton(props: SkeletonProps) {
  const { systemBackgroundHover, systemBackgroundSecondary } = usePalette();
  return <BaseSkeleton {...props} color={systemBackgroundSecondary} highlight={systemBackgroundHover} />;
}
