import { getRootState } from '@/navigation/navigationRef';
import { isRootTabName, type RootTabName } from '@/navigation/routes';
import { getSelectedRoute } from './navigatorState';

/** The selected tab; nothing outside of Home, or before the navigator is there. */
export function getActiveRootTabName(): RootTabName | undefined {
  const root = getSelectedRoute(getRootState());
  const tab = root?.name === 'Home' ? getSelectedRoute(root.state)?.name : undefined;
  return tab !== undefined && isRootTabName(tab) ? tab : undefined;
}
