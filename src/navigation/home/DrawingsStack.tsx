import { keys } from '@/i18n/i18n';
import { createStackScreens } from './createStackScreens';
import { titled } from './stackOptions';
import { TabStack } from './TabStack';

const screens = createStackScreens('Drawings', {
  DrawingsHome: titled(() => keys.screenTitles.drawings),
  DrawingCheckout: titled(() => keys.screenTitles.checkout),
});

export const DrawingsStack = () => <TabStack screens={screens} tab="DrawingsTab" />;
