import { createExternalState } from '@/core/externalState/createExternalState';
import { dismissModalEntries } from '@/navigation/modals/modalEntries';

const [useMounting, mounting] = createExternalState(0);

export { useMounting };

/**
 * Mounts all screens again, but preserves the shopper's page: a mere render doesn't update texts in a new language.
 * Modals close, since some of their texts come from their callers.
 */
export function remountScreens(): void {
  dismissModalEntries();
  mounting.setState(mounting.getState() + 1);
}
