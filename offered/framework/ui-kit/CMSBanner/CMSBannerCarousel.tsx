import { MultiCarousel, type MultiCarouselProps } from '@framework/ui-kit/MultiCarousel/MultiCarousel';
import type { CMSInstance } from '@offered/framework/ui-kit/content-slots';
import { View } from 'react-native';
import { CMSBanner, type CMSBannerProps } from './CMSBanner';
import { withCMSProvider } from './withCMSProvider';

type Props = CMSBannerProps & { carouselProps?: Partial<MultiCarouselProps<CMSInstance>> };

class BannerCarousel extends CMSBanner<Props> {
  override render() {
    const { carouselProps, cmsData, style } = this.props;
    if (!cmsData?.instances) return null;
    return (
      <View style={style}>
        <MultiCarousel
          data={cmsData.instances}
          itemsPerPage={1}
          renderItem={({ index, item }) => this.renderInstance(item, String(index))}
          {...carouselProps}
        />
      </View>
    );
  }
}

/** Shows the banners of a content slot in a carousel, one per page. */
export const CMSBannerCarousel = withCMSProvider(BannerCarousel);
