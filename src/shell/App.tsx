import { GestureRoot } from '@platform/controls/gestureRoot';
import { CheckoutSheetProvider } from '@platform/vendors/checkoutSheet';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { ToastHost } from '@/components/ui/showToast/ToastHost';
import { QueryProvider } from '@/core/query/QueryProvider';
import { AppNavigation } from '@/navigation/AppNavigation';
import { InStoreSheet } from '@/screens/discover/inStore/InStoreSheet';
import { store } from '@/state/store';
import { HooksProvider } from './HooksProvider';

export const App = () => (
  <GestureRoot>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StoreProvider store={store}>
        <QueryProvider>
          <CheckoutSheetProvider>
            <HooksProvider>
              <AppNavigation />
              <InStoreSheet />
            </HooksProvider>
          </CheckoutSheetProvider>
          <ToastHost />
        </QueryProvider>
      </StoreProvider>
    </SafeAreaProvider>
  </GestureRoot>
);
