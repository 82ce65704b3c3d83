import { CART_STACK } from '@/navigation/routes';
import { createStackScreens } from './createStackScreens';
import { TabStack } from './TabStack';

const screens = createStackScreens(CART_STACK);

export const CartStack = () => <TabStack screens={screens} tab="CartTab" />;
