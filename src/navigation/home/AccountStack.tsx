import { ACCOUNT_STACK } from '@/navigation/routes';
import { createStackScreens } from './createStackScreens';
import { TabStack } from './TabStack';

const screens = createStackScreens(ACCOUNT_STACK);

export const AccountStack = () => <TabStack screens={screens} tab="AccountTab" />;
