import type { WebViewHandle } from '@platform/webView.types';
import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';

/** Whether an action comes from a back button or gesture. In a modal, `POP` comes from the close button. */
const isBack = (type: string, isInModal: boolean) => type === 'GO_BACK' || (type === 'POP' && !isInModal);

/** Going back leads through the pages that the shopper has seen before it leaves the screen. */
export function usePageHistory(isInModal: boolean) {
  const navigation = useNavigation();
  const ref = useRef<WebViewHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  usePreventRemove(canGoBack, ({ data: { action } }) => {
    if (isBack(action.type, isInModal)) ref.current?.goBack();
    else navigation.dispatch(action);
  });
  return { ref, setCanGoBack };
}
