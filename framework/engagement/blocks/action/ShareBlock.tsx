import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { imageField } from '@framework/engagement/blocks/fields';
import { translate } from '@framework/engagement/feedHandlers';
import { readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle } from '@framework/guards/viewProps';
import { shareText } from '@platform/device/share';
import { CachedImage } from '@platform/media/cachedImage';
import { memo } from 'react';
import { type ColorValue, StyleSheet, TouchableHighlight, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** A button that opens the platform's share sheet. */
export const ShareBlock = defineBlock(
  {
    url: readText,
    message: readText,
    shareTitle: readText,
    dialogTitle: readText,
    imageSrc: imageField,
    imageStyle: readImageStyle,
    /** The background color of the icon while it is pressed. */
    underlayColor: readText,
    containerStyle: readBoxStyle,
  },
  memo(function ShareBlock(props) {
    const { containerStyle, dialogTitle = '', imageSrc, message = '', shareTitle, url } = props;
    const iconStyle = StyleSheet.flatten(props.imageStyle);
    const share = () =>
      shareText(message, { dialogTitle, title: shareTitle, url }).catch((error) =>
        console.warn('Error opening sharing:', error),
      );
    return (
      <View style={[styles.frame, containerStyle]}>
        <TouchableHighlight
          accessibilityLabel={translate('share')}
          accessibilityRole="button"
          onPress={share}
          underlayColor={props.underlayColor}
        >
          {imageSrc ? (
            <CachedImage source={imageSrc} style={[styles.icon, iconStyle]} />
          ) : (
            <View style={[styles.icon, iconStyle]}>
              <ShareIcon color={iconStyle?.tintColor} />
            </View>
          )}
        </TouchableHighlight>
      </View>
    );
  }),
);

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

/** The share icon, an arrow leaving a tray. It fills its parent. */
export const ShareIcon = ({ color = '#000' }: { color?: ColorValue }) => (
  <Svg height="100%" viewBox="0 0 19 23" width="100%">
    <Path
      d="M5.5 8.5H1V22H18V8.5H13.5M9.5 15V1.5M5.5 5.5L9.5 1.5L13.5 5.5"
      fill="none"
      stroke={color}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.5}
    />
  </Svg>
);
