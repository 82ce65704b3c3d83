import { DISCOVER_STACK } from '@/navigation/routes';
import { createStackScreens } from './createStackScreens';
import { TabStack } from './TabStack';

const screens = createStackScreens(DISCOVER_STACK);

const FIRST_FEED = { initialTabIndex: 0 };

export const DiscoverStack = () => (
  <TabStack initialRootParams={FIRST_FEED} screens={screens} tab="DiscoverTab" />
);
