import { createExternalState } from '@framework/state/createExternalState';
import { dismissAllModals } from '@/navigation/modals/showModal';

const [useMountKey, mountKey] = createExternalState(0);

export { useMountKey };

/**
 * Remounts all screens to update their translations, which a render wouldn't do. The shopper's page stays open, but
 * modals close, since some of their strings come from their callers.
 */
export function remountScreens(): void {
  dismissAllModals();
  mountKey.setState(mountKey.getState() + 1);
}
