import { toReachableUrl } from '@platform/network/reachableUrl';
import type { ImageURISource } from 'react-native';

/**
 * The source of an image for the toolkit, which complains of an empty address. Addresses are empty until their data
 * arrive.
 */
export const toImageSource = (uri?: string): ImageURISource => (uri ? { uri: toReachableUrl(uri) } : {});
