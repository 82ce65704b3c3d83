import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { BottomButton, type CallToAction } from './BottomButton';
import { formatAddress, formatDistance, formatHours } from './formatLocation';
import { IconButton } from './IconButton';
import { getLayout } from './layouts';
import { StoreDetails } from './StoreDetails';
import { StoreLink } from './StoreLink';
import type { StoreLocation } from './StoreLocation';
import { style as styles } from './styles';

export type LocationItemProps = StoreLocation &
  CallToAction & {
    /** The number of a layout, from "1" (the default) to "11". See `layouts.ts`. */
    format?: string;
    /** "full" spells out the unit of the distance. */
    distanceFormat?: string;
    /** "1" shows when the store opens and closes, "2" until when it is open, "3" whether it is open now. */
    hourFormat?: string;
    storeImage?: ImageSourcePropType;
    /** A button without its icon is not rendered. */
    navIcon?: ImageSourcePropType;
    phoneIcon?: ImageSourcePropType;
    onNavButtonPress?: (press: GestureResponderEvent) => void;
    onPhoneButtonPress?: (press: GestureResponderEvent) => void;
    style?: StyleProp<ViewStyle>;
    titleStyle?: StyleProp<TextStyle>;
    textStyle?: StyleProp<TextStyle>;
    linkStyle?: StyleProp<ViewStyle>;
    linkTitleStyle?: StyleProp<TextStyle>;
  };

/** Returns the name of a prop that the format requires but the caller has not set. */
function findMissingProp({ buttonTitle, format, onButtonPress, onPhoneButtonPress }: LocationItemProps) {
  const { link } = getLayout(format);
  if (link === 'phone' && !onPhoneButtonPress) return 'onPhoneButtonPress';
  if (link === 'action' && !onButtonPress) return 'onButtonPress';
  if (link === 'action' && !buttonTitle) return 'buttonTitle';
  return undefined;
}

function useNow(): Date {
  // React Compiler would cache the time of the first render.
  'use no memo';
  return new Date();
}

/** A store in a list of stores. */
export function LocationItem(props: LocationItemProps) {
  const now = useNow();
  const missingProp = findMissingProp(props);
  if (missingProp) {
    console.warn(`${missingProp} is required for this format`);
    return <View style={[styles.container, props.style]} />;
  }

  const { address, distance, locationName, phone, textStyle } = props;
  const { distanceIn, hasBottomButton, hasImage, icons, link } = getLayout(props.format);
  const distanceText = distance && formatDistance(distance, props.distanceFormat);
  const linkStyles = { style: props.linkStyle, titleStyle: props.linkTitleStyle };
  const iconButtons = {
    call: (
      <IconButton
        icon={props.phoneIcon}
        key="call"
        label={`Call ${locationName}`}
        onPress={props.onPhoneButtonPress}
        style={styles.phoneIconContainer}
      />
    ),
    navigate: (
      <IconButton
        icon={props.navIcon}
        key="navigate"
        label={`Start navigating to ${locationName}`}
        onPress={props.onNavButtonPress}
        style={styles.navIconContainer}
        text={distanceIn.includes('icon') ? distanceText : undefined}
        textStyle={textStyle}
      />
    ),
  };
  return (
    <View style={[styles.container, props.style]}>
      <View style={styles.topSection}>
        {hasImage && props.storeImage && <Image source={props.storeImage} style={styles.storeImage} />}
        <View style={styles.leftSection}>
          <StoreDetails
            lines={[
              formatAddress(address),
              distanceText && distanceIn.includes('details')
                ? `${distanceText} | ${address.city}`
                : undefined,
              formatHours(props.hours, now, props.hourFormat),
            ]}
            name={locationName}
            textStyle={textStyle}
            titleStyle={props.titleStyle}
          />
          {link === 'phone' && phone && (
            <StoreLink
              accessibilityLabel={`call ${phone}`}
              onPress={props.onPhoneButtonPress}
              title={phone}
              {...linkStyles}
            />
          )}
          {link === 'action' && (
            <StoreLink onPress={props.onButtonPress} title={props.buttonTitle} {...linkStyles} />
          )}
        </View>
        <View style={icons.style}>{icons.buttons.map((name) => iconButtons[name])}</View>
      </View>
      {hasBottomButton && <BottomButton {...props} />}
    </View>
  );
}
