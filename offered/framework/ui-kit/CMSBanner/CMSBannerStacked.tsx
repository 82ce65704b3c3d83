import { View } from 'react-native';
import { CMSBanner } from './CMSBanner';
import { withCMSProvider } from './withCMSProvider';

class BannerStack extends CMSBanner {
  override render() {
    const { cmsData, style } = this.props;
    if (!cmsData?.instances) return null;
    return (
      <View style={[STRETCHED, style]}>
        {cmsData.instances.map((instance, index) => this.renderInstance(instance, String(index)))}
      </View>
    );
  }
}

/** Stretches the banners. On a page that centers its content, they would have no width before they have loaded. */
const STRETCHED = { alignSelf: 'stretch' } as const;

/** Shows the banners of a content slot, one below the other. */
export const CMSBannerStacked = withCMSProvider(BannerStack);
