import { keys } from '@/i18n/i18n';
import { createStackScreens } from './createStackScreens';
import { titled, withTopBar } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Shop', {
  ShopHome: titled(() => keys.screenTitles.menu),
  ShopCategory: titled(() => keys.screenTitles.shop),
  PIPSearch: titled(() => keys.screenTitles.search),
  Brands: withTopBar(() => keys.screenTitles.brands),
});

export const ShopStack = () => <TabStack screens={screens} tab="ShopTab" />;
