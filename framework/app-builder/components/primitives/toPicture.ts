import { toReachableAddress } from '@platform/network/reachableAddress';
import type { ImageURISource } from 'react-native';

/**
 * The source of a picture for the toolkit, which complains of an empty address. Addresses are empty until their data
 * arrive.
 */
export const toPicture = (uri?: string): ImageURISource => (uri ? { uri: toReachableAddress(uri) } : {});
