import { type PageApp, PageAppContext } from '@framework/web-page/PageApp';
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { use } from 'react';
import { Text } from 'react-native';
import { useOverlayModals } from '@/navigation/modals/ModalProvider';
import { useModals } from '@/navigation/modals/StackModalProvider';
import { useNavigator } from '@/navigation/navigator/useNavigator';

/* A fake for every screen of the app, so that navigation tests load quickly. */

type Shown = {
  navigator: ReturnType<typeof useNavigator>;
  modals: ReturnType<typeof useModals>;
  overlayModals: ReturnType<typeof useOverlayModals>;
  pageApp: PageApp;
};

let shown: Shown | undefined;

/** Returns the functions that the visible screen could call. */
export function getShown(): Shown {
  if (!shown) throw new Error('No screen is on show.');
  return shown;
}

function PlainScreen() {
  const { name } = useRoute();
  const hooks = {
    navigator: useNavigator(),
    modals: useModals(),
    overlayModals: useOverlayModals(),
    pageApp: use(PageAppContext),
  };
  useFocusEffect(() => {
    shown = hooks;
  });
  return <Text>{name}</Text>;
}

export const getScreen = () => PlainScreen;

const { getTabScreen: getRealTabScreen }: typeof import('@/navigation/tabScreens') =
  jest.requireActual('@/navigation/tabScreens');

export const getTabScreen: typeof getRealTabScreen = (name) => ({
  ...getRealTabScreen(name),
  component: Object.assign(PlainScreen, { prefetch: async () => {} }),
});
