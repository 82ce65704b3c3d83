import { keys } from '@/i18n/i18n';
import { createStackScreens } from './createStackScreens';
import { titled } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Discover', {
  DiscoverHome: titled(() => keys.screenTitles.tabs.discover),
  DiscoverStory: titled(() => keys.screenTitles.tabs.discover),
});

const FIRST_FEED = { initialTabIndex: 0 };

export const DiscoverStack = () => (
  <TabStack initialRootParams={FIRST_FEED} screens={screens} tab="DiscoverTab" />
);
