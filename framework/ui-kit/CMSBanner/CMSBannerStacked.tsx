import { View } from 'react-native';
import { CMSBanner } from './CMSBanner';
import { withCMSProvider } from './withCMSProvider';

class BannerStack extends CMSBanner {
  override render() {
    const { cmsData, style } = this.props;
    if (!cmsData?.instances) return null;
    return (
      <View style={style}>
        {cmsData.instances.map((instance, index) => this.renderInstance(instance, String(index)))}
      </View>
    );
  }
}

/** A slot's banners, one under another. */
export const CMSBannerStacked = withCMSProvider(BannerStack);
