import { GestureRoot } from '@platform/controls/gestureRoot';
import { CheckoutSheetProvider } from '@platform/vendors/checkoutSheet';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import { AppNavigation } from '@/navigation/AppNavigation';
import { ToastProvider } from '@/navigation/ToastProvider';
import { DatadogProvider } from '@/reports/monitoring/DatadogProvider';
import { InStoreSheet } from '@/screens/discover/inStore/InStoreSheet';
import { store } from '@/state/store';
import { compose, withProps } from './compose';
import { HooksProvider } from './HooksProvider';

const Providers = compose([
  HooksProvider,
  withProps(CheckoutSheetProvider, { colorScheme: 'web_default' }),
  ToastProvider,
  // Inside the store's provider, since it reads the remote configuration, and around the toasts, which it monitors too.
  DatadogProvider,
  QueryProvider,
  withProps(StoreProvider, { store }),
  withProps(SafeAreaProvider, { initialMetrics: initialWindowMetrics }),
  GestureRoot,
]);

export const App = () => (
  <Providers>
    <AppNavigation />
    <InStoreSheet />
  </Providers>
);
