import { type WebPageActions, WebPageActionsContext } from '@framework/web-page/WebPageActions';
import { useFocusEffect, useRoute } from '@react-navigation/native';
import { use } from 'react';
import { Text } from 'react-native';
import { useNavigator } from '@/navigation/navigator/useNavigator';

/* Replaces every screen of the app with a small fake, so that navigation tests load quickly. */

type VisibleScreen = {
  navigator: ReturnType<typeof useNavigator>;
  webPageActions: WebPageActions;
};

let visibleScreen: VisibleScreen | undefined;

/** Returns the navigation functions of the visible screen. */
export function getVisibleScreen(): VisibleScreen {
  if (!visibleScreen) throw new Error('No screen is visible.');
  return visibleScreen;
}

function FakeScreen() {
  const { name } = useRoute();
  const hooks = {
    navigator: useNavigator(),
    webPageActions: use(WebPageActionsContext),
  };
  useFocusEffect(() => {
    visibleScreen = hooks;
  });
  return <Text>{name}</Text>;
}

export const getRootScreen = () => FakeScreen;
export const CheckedScreen = FakeScreen;
export const prefetchScreen = async () => {};
