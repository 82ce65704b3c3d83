import { toReachableAddress } from '@platform/reachableAddress';
import type { ImageURISource } from 'react-native';

/** The toolkit complains of an address that is empty; it is while its data are missing. */
export const toPicture = (uri?: string): ImageURISource => (uri ? { uri: toReachableAddress(uri) } : {});
