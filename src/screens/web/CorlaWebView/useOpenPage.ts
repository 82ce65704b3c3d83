import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { WebPageType } from '@/navigation/linking/webPageTypes';
import { useNavigator } from '@/navigation/navigator';

/** Opens another of the retailer's pages. No link leads past a gate: the pages that lie over one stay there. */
export function useOpenPage(): (type: WebPageType) => void {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { open } = useNavigator();
  return (type) => {
    if (name === 'LegalWebView') navigation.dispatch(StackActions.push(name, { type }));
    else open(`/corla-webview/${type}`);
  };
}
