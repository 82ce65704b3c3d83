import { isObject } from '@framework/guards/isObject';
import type { CMSInstance, CMSSlotContent } from '@offered/framework/ui-kit/content-slots';
import { TouchableOpacityLink } from '@offered/framework/ui-kit/TouchableLink/TouchableLink';
import { openUrl } from '@platform/device/openUrl';
import { Component, type ReactElement, type ReactNode } from 'react';
import { Image, type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';

const readText = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

function readImage(value: unknown) {
  if (!isObject(value) || typeof value.path !== 'string') return undefined;
  const ratio = Number(value.height) / Number(value.width);
  return { path: value.path, ratio: Number.isFinite(ratio) ? ratio : undefined };
}

/** Reads a banner's link, image, and title. The image's `ratio` is its height divided by its width. */
const readBanner = ({
  Image: regularImage,
  Link: link,
  'Retina-Image': retinaImage,
  Title: title,
}: CMSInstance) => ({
  link: readText(link),
  imageData: readImage(retinaImage) ?? readImage(regularImage),
  title: readText(title),
});

export type CMSBannerProps = {
  /** The slot's content. Without it, nothing is rendered. */
  cmsData?: CMSSlotContent | null;
  /** By default, the banner fills the available width. */
  imageWidth?: number;
  /** By default, the height follows from the image's aspect ratio. */
  imageHeight?: number;
  /** Defaults to the instance's title. */
  getAccessibilityLabel?: (instance: CMSInstance) => string;
  /** Whether banners without a link are accessible to screen readers, too. */
  accessible?: boolean;
  /** By default, a press opens the instance's link. */
  onPress?: (instance: CMSInstance) => void;
  imageContainerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

type State = { containerWidth: number };

/** Renders the instances of a content slot as images. Subclasses arrange them. */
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
    const { link, imageData, title } = readBanner(instance);
    const size = this.getImageSize(imageData?.ratio);
    const image = imageData && (
      <Image
        accessibilityLabel={getAccessibilityLabel ? getAccessibilityLabel(instance) : title}
        // Screen readers treat a link and its image as one element.
        accessible={accessible && !link}
        // "cover" leaves no gap when the image's height is rounded to whole pixels.
        resizeMode={imageData.ratio && imageHeight === undefined ? 'cover' : 'contain'}
        source={{ uri: imageData.path }}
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

  private getImageSize(ratio: number | undefined) {
    const { containerWidth } = this.state;
    const width = this.props.imageWidth || containerWidth;
    return { width, height: this.props.imageHeight ?? (ratio ? width * ratio : containerWidth) };
  }
}
