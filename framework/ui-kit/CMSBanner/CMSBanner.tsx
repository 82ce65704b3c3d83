import type { CMSInstance, CMSSlotContent } from '@framework/ui-kit/content-slots';
import { TouchableOpacityLink } from '@framework/ui-kit/TouchableLink/TouchableLink';
import { openUrl } from '@platform/openUrl';
import { Component, type ReactElement, type ReactNode } from 'react';
import { Image, type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { readBanner } from './readBanner';

export type CMSBannerProps = {
  /** Nothing is drawn without it. */
  cmsData?: CMSSlotContent | null;
  /** As wide as there is room by default. */
  imageWidth?: number;
  /** By the picture's own shape by default. */
  imageHeight?: number;
  /** An instance's title by default. */
  getAccessibilityLabel?: (instance: CMSInstance) => string;
  /** Whether banners that lead nowhere are told of, too. */
  accessible?: boolean;
  /** Opens the instance's link by default. */
  onPress?: (instance: CMSInstance) => void;
  imageContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

type State = { containerWidth: number };

/** Draws single instances of a slot as pictures. What extends it arranges them. */
export class CMSBanner<P extends CMSBannerProps = CMSBannerProps> extends Component<P, State> {
  override state = { containerWidth: 0 };

  handleOnLayout = ({ nativeEvent }: LayoutChangeEvent): void =>
    this.setState({ containerWidth: nativeEvent.layout.width });

  handlePress = (instance: CMSInstance) => (): void => {
    const { link } = readBanner(instance);
    if (this.props.onPress) this.props.onPress(instance);
    else if (link) openUrl(link).catch(() => console.log('Unable to open link', link));
  };

  renderInstance(instance: CMSInstance, key: string): ReactElement {
    const { accessible = false, getAccessibilityLabel, imageContainerStyle, imageHeight } = this.props;
    const { link, picture, title } = readBanner(instance);
    const size = this.measure(picture?.ratio);
    const image = picture && (
      <Image
        accessibilityLabel={getAccessibilityLabel ? getAccessibilityLabel(instance) : title}
        // A link is told of as one thing with its picture.
        accessible={accessible && !link}
        // In its own shape it fills its room, also where that is rounded to whole pixels.
        resizeMode={picture.ratio && imageHeight === undefined ? 'cover' : 'contain'}
        source={{ uri: picture.path }}
        style={size}
      />
    );
    return (
      <View key={key} onLayout={this.handleOnLayout} style={imageContainerStyle}>
        {link && image ? (
          <TouchableOpacityLink onPress={this.handlePress(instance)} style={{ width: size.width }}>
            {image}
          </TouchableOpacityLink>
        ) : (
          image
        )}
      </View>
    );
  }

  override render(): ReactNode {
    return null;
  }

  private measure(ratio: number | undefined) {
    const { containerWidth } = this.state;
    const width = this.props.imageWidth || containerWidth;
    return { width, height: this.props.imageHeight ?? (ratio ? width * ratio : containerWidth) };
  }
}
