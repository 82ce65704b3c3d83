import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import {
  type CMSInstance,
  ContentManagementSystemEnvironment,
  ContentManagementSystemProvider,
} from '@offered/framework/ui-kit/content-slots';
import { CMSBannerCarousel } from './CMSBannerCarousel';
import { CMSBannerStacked } from './CMSBannerStacked';

const createBanner = (Title: string, background: string, height: number): CMSInstance => {
  const { uri: path, ...size } = sampleImage(background, { height, width: 600 });
  return { Image: { path, ...size }, Link: 'https://example.com', Title };
};

/** Returns the same banners for every slot. */
class SampleProvider extends ContentManagementSystemProvider {
  contentForSlot = async () => ({
    instances: [
      createBanner('Spring coats', '#b9c7b4', 240),
      createBanner('Linen, washed and soft', '#d9c5b2', 240),
      createBanner('春のコート', '#b4bfc9', 160),
    ],
  });
  contentForGroup = async () => undefined;
  identifiersForSlot = async () => null;
}

const slot = {
  cmsProviderGroup: 'Home',
  cmsProviderManagementConfig: new SampleProvider({
    environment: ContentManagementSystemEnvironment.NONE,
    propertyId: 1,
  }),
  cmsProviderSlot: 'Banner-Top',
};

export default () => (
  <ComponentPreview name="CMSBanner">
    <Banners />
  </ComponentPreview>
);

function Banners() {
  const { textColor, borderColor } = useBackground();
  const dots = { dotActiveStyle: { backgroundColor: textColor }, dotStyle: { backgroundColor: borderColor } };
  return (
    <>
      <Sample name="One per page">
        <CMSBannerCarousel carouselProps={dots} {...slot} />
      </Sample>
      <Sample name="One under another">
        <CMSBannerStacked imageContainerStyle={{ marginBottom: 8 }} {...slot} />
      </Sample>
      <Sample name="All of one size">
        <CMSBannerStacked
          imageContainerStyle={{ alignSelf: 'flex-start', backgroundColor: borderColor, marginBottom: 8 }}
          imageHeight={60}
          imageWidth={150}
          {...slot}
        />
      </Sample>
    </>
  );
}
