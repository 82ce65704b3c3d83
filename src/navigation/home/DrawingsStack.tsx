import { DRAWINGS_STACK } from '@/navigation/routes';
import { createStackScreens } from './createStackScreens';
import { TabStack } from './TabStack';

const screens = createStackScreens(DRAWINGS_STACK);

export const DrawingsStack = () => <TabStack screens={screens} tab="DrawingsTab" />;
