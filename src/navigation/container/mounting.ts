import { createExternalState } from '@/core/externalState/createExternalState';

const [useMounting, mounting] = createExternalState(0);

export { useMounting };

/** Mounts all screens anew, and leaves the shopper on their page: React keeps the texts of what is only drawn again. */
export const mountScreensAnew = (): void => mounting.setState(mounting.getState() + 1);
