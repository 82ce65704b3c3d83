import { View } from 'react-native';

/** Of the card and the row of points below it, without what the device keeps free at the top. */
export const ID_HEADER_HEIGHT = 380;
/** Of the row of points. */
export const INFO_HEIGHT = 108;

/** The member's card, with the points below it. */
export function IDHeader() {
  return <View style={{ height: ID_HEADER_HEIGHT }} />;
}
