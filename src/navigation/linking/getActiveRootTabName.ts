import { getRootState } from '@/navigation/navigationRef';
import { isRootTabName, type RootTabName } from '@/navigation/routes';
import { getSelectedRoute } from './navigatorState';

/** The tab that the shopper is in; nothing outside of Home, and before there is a navigator. */
export function getActiveRootTabName(): RootTabName | undefined {
  const root = getSelectedRoute(getRootState());
  const tab = root?.name === 'Home' ? getSelectedRoute(root.state)?.name : undefined;
  return tab !== undefined && isRootTabName(tab) ? tab : undefined;
}
