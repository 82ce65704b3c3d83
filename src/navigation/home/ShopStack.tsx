import { SHOP_STACK } from '@/navigation/routes';
import { createStackScreens } from './createStackScreens';
import { TabStack } from './TabStack';

const screens = createStackScreens(SHOP_STACK);

export const ShopStack = () => <TabStack screens={screens} tab="ShopTab" />;
