import { createExternalState } from '@/core/externalState/createExternalState';
import { dismissModalEntries } from '@/navigation/modals/modalEntries';

const [useMounting, mounting] = createExternalState(0);

export { useMounting };

/**
 * Mounts all screens again, and leaves the shopper on their page: React keeps the texts of what is only rendered again.
 * Modals close, since they have some of their texts from whoever opened them.
 */
export function remountScreens(): void {
  dismissModalEntries();
  mounting.setState(mounting.getState() + 1);
}
