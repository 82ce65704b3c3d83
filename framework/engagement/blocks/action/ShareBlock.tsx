import { getWord } from '@framework/engagement/render/words';
import { shareText } from '@platform/device/share';
import { CachedImage } from '@platform/media/cachedImage';
import type { PictureSource } from '@platform/media/cachedImage.types';
import { type StyleProp, StyleSheet, TouchableHighlight, View, type ViewStyle } from 'react-native';
import { ShareIcon } from './ShareIcon';

type Props = {
  url?: string;
  message?: string;
  shareTitle?: string;
  dialogTitle?: string;
  imageSrc?: PictureSource;
  imageStyle?: StyleProp<ViewStyle>;
  /** The colour behind the icon while it is pressed. */
  underlayColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A button that opens the platform's share sheet. */
export function ShareBlock(props: Props) {
  const { containerStyle, dialogTitle = '', imageSrc, imageStyle, message = '', shareTitle, url } = props;
  const share = () =>
    shareText(message, { dialogTitle, title: shareTitle, url }).catch((error) =>
      console.warn('Error opening sharing:', error),
    );
  return (
    <View style={[styles.frame, containerStyle]}>
      <TouchableHighlight
        accessibilityLabel={getWord('share')}
        accessibilityRole="button"
        onPress={share}
        underlayColor={props.underlayColor}
      >
        <View style={[styles.icon, imageStyle]}>
          {imageSrc ? <CachedImage source={imageSrc} style={StyleSheet.absoluteFill} /> : <ShareIcon />}
        </View>
      </TouchableHighlight>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 40,
    justifyContent: 'center',
    paddingBottom: 9,
    paddingHorizontal: 20,
    paddingTop: 8,
    width: 60,
  },
  icon: { height: 23, width: 19 },
});
