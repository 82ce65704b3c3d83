import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { WebPageType } from '@/navigation/linking/webPageTypes';
import { useNavigator } from '@/navigation/navigator/useNavigator';

/** Opens another of the retailer's pages. Over a gate, where no path leads, it opens on top of the page before. */
export function useOpenPage(): (type: WebPageType) => void {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { open } = useNavigator();
  return (type) => {
    if (name === 'LegalWebView') navigation.dispatch(StackActions.push(name, { type }));
    else open(`/corla-webview/${type}`);
  };
}
