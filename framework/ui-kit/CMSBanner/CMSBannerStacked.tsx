import { View } from 'react-native';
import { CMSBanner } from './CMSBanner';
import { withCMSProvider } from './withCMSProvider';

class BannerStack extends CMSBanner {
  override render() {
    const { cmsData, style } = this.props;
    if (!cmsData?.instances) return null;
    return (
      <View style={[WIDE, style]}>
        {cmsData.instances.map((instance, index) => this.renderInstance(instance, String(index)))}
      </View>
    );
  }
}

/** Where a page centres what is on it, the banners would be as wide as what they hold: nothing yet. */
const WIDE = { alignSelf: 'stretch' } as const;

/** A slot's banners, one under another. */
export const CMSBannerStacked = withCMSProvider(BannerStack);
