import type { StyleProp, ViewStyle } from 'react-native';
import { style as styles } from './styles';

type IconColumn = { buttons: readonly ('call' | 'navigate')[]; style: StyleProp<ViewStyle> };

type Layout = {
  icons: IconColumn;
  /** Where the distance is shown: in the details, or below the navigation icon. */
  distanceIn: readonly ('details' | 'icon')[];
  /** The link below the details: the store's phone number, or the action button's title. */
  link?: 'phone' | 'action';
  hasBottomButton?: boolean;
  hasImage?: boolean;
};

const navigate: IconColumn = { buttons: ['navigate'], style: styles.rightSection };
const call: IconColumn = { buttons: ['call'], style: styles.rightSection };
const sideBySide: IconColumn = { buttons: ['call', 'navigate'], style: styles.twoIconsContainer };
const stacked: IconColumn = { buttons: ['navigate', 'call'], style: styles.twoIconsContainerVertical };
const tall: IconColumn = { ...stacked, style: [stacked.style, styles.twoIconsContainerVerticalTall] };

const phone: Layout = { distanceIn: ['icon'], icons: navigate, link: 'phone' };
const twoIcons: Layout = { distanceIn: ['details'], icons: sideBySide };
const withImage: Layout = { distanceIn: ['details'], hasImage: true, icons: stacked };

/** The layouts by the number that a page sets as the format. */
const layouts = new Map<string, Layout>([
  ['2', { ...phone, hasBottomButton: true }],
  ['3', { distanceIn: ['icon'], hasBottomButton: true, icons: navigate }],
  ['4', { distanceIn: [], hasBottomButton: true, icons: call }],
  ['5', twoIcons],
  ['6', { ...twoIcons, hasBottomButton: true }],
  ['7', withImage],
  ['8', { ...withImage, hasBottomButton: true }],
  ['9', { ...withImage, hasBottomButton: true, icons: navigate }],
  ['10', { ...withImage, hasBottomButton: true, icons: call }],
  ['11', { distanceIn: ['details', 'icon'], icons: tall, link: 'action' }],
]);

export const getLayout = (format = '1'): Layout => layouts.get(format) ?? phone;
