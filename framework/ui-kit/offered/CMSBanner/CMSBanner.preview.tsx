import {
  type CMSInstance,
  ContentManagementSystemEnvironment,
  ContentManagementSystemProvider,
} from '@framework/ui-kit/offered/content-slots';
import { useGround } from '@framework/ui-kit/previews/ground';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { samplePicture } from '@framework/ui-kit/previews/samplePicture';
import { CMSBannerCarousel } from './CMSBannerCarousel';
import { CMSBannerStacked } from './CMSBannerStacked';

const createBanner = (Title: string, ground: string, height: number): CMSInstance => {
  const { uri: path, ...size } = samplePicture(ground, { height, width: 600 });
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
  <KitPage name="CMSBanner">
    <Banners />
  </KitPage>
);

function Banners() {
  const { ink, line } = useGround();
  const dots = { dotActiveStyle: { backgroundColor: ink }, dotStyle: { backgroundColor: line } };
  return (
    <>
      <Sample name="One a page">
        <CMSBannerCarousel carouselProps={dots} {...slot} />
      </Sample>
      <Sample name="One under another">
        <CMSBannerStacked imageContainerStyle={{ marginBottom: 8 }} {...slot} />
      </Sample>
      <Sample name="All of one size">
        <CMSBannerStacked
          imageContainerStyle={{ alignSelf: 'flex-start', backgroundColor: line, marginBottom: 8 }}
          imageHeight={60}
          imageWidth={150}
          {...slot}
        />
      </Sample>
    </>
  );
}
