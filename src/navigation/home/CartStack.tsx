import { keys } from '@/i18n/i18n';
import { createStackScreens } from './createStackScreens';
import { titled, withTopBar } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Cart', {
  CartHome: titled(() => keys.tabTitles.cart),
  CheckoutWebView: withTopBar(() => keys.screenTitles.checkout),
});

export const CartStack = () => <TabStack screens={screens} tab="CartTab" />;
