import { showDevMenu } from '@framework/env/env';
import { lazyComponent } from '@platform/network/lazyComponent';
import type { StyleProp, ViewStyle } from 'react-native';
import type { DevMenuScreen } from './defineDevMenuScreen';

export type DevMenuProps = {
  /** Listed after the environment switcher. */
  screens?: DevMenuScreen[];
  /** The style of the badge that opens the menu. */
  style?: StyleProp<ViewStyle>;
};

// Loaded only by builds that show the menu.
const Menu = lazyComponent<DevMenuProps>(() => import('./Menu'));

/** Renders the developer menu in builds that enable it. */
export const DevMenu = (props: DevMenuProps) => showDevMenu && <Menu {...props} />;
