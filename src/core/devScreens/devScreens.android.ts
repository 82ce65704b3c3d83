import { AsyncStorageDevScreen } from './AsyncStorageDevScreen';
import { SensitiveInfoDevScreen } from './SensitiveInfoDevScreen';

export const devScreens = [AsyncStorageDevScreen, SensitiveInfoDevScreen];
