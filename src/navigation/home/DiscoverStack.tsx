import { keys } from '@/i18n/i18n';
import { useTabBarMetricsUpdater } from '@/navigation/tabBar/useTabBarMetricsUpdater';
import { createStackScreens } from './createStackScreens';
import { titled } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Discover', {
  DiscoverHome: titled(() => keys.screenTitles.tabs.discover),
  DiscoverStory: titled(() => keys.screenTitles.tabs.discover),
});

export function DiscoverStack() {
  useTabBarMetricsUpdater();
  return <TabStack initialRootParams={FIRST_FEED} screens={screens} tab="DiscoverTab" />;
}

const FIRST_FEED = { initialTabIndex: 0 };
