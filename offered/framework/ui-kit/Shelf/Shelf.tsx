import { CMSBannerCarousel } from '@offered/framework/ui-kit/CMSBanner/CMSBannerCarousel';
import type { ContentManagementSystemProvider } from '@offered/framework/ui-kit/content-slots';
import type { ComponentProps, PropsWithChildren } from 'react';
import { View } from 'react-native';

type CarouselProps = ComponentProps<typeof CMSBannerCarousel>['carouselProps'];

type Props = PropsWithChildren<{
  provider: ContentManagementSystemProvider;
  group: string;
  identifier?: string;
  topCarouselProps?: CarouselProps;
  bottomCarouselProps?: CarouselProps;
}>;

/** Renders its children between two carousels with the banners of content slots. */
export function Shelf({
  bottomCarouselProps,
  children,
  group,
  identifier,
  provider,
  topCarouselProps,
}: Props) {
  const slots = {
    cmsProviderGroup: group,
    cmsProviderIdentifier: identifier,
    cmsProviderManagementConfig: provider,
  };
  return (
    <View>
      <CMSBannerCarousel {...slots} carouselProps={topCarouselProps} cmsProviderSlot="Banner-Top" />
      {children}
      <CMSBannerCarousel {...slots} carouselProps={bottomCarouselProps} cmsProviderSlot="Banner-Bottom" />
    </View>
  );
}
