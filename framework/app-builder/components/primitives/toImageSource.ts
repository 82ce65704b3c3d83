import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import type { ImageURISource } from 'react-native';

/** Returns the source of an image. React Native warns about empty URLs, which occur until the data has loaded. */
export const toImageSource = (uri?: string): ImageURISource => (uri ? { uri: toLocalServiceUrl(uri) } : {});
