import { type DevMenuScreen, defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lazyComponent } from '@platform/network/lazyComponent';
import { createElement } from 'react';

const Inspector = lazyComponent(() => import('./SecureStorageInspector'));

/** Creates a screen that lists the keys of one service of the secure storage; the empty name is the default service. */
export function createSensitiveInfoDevScreen({
  keychainService,
}: {
  keychainService: string;
}): DevMenuScreen {
  const suffix = keychainService && ` (${keychainService})`;
  return defineDevMenuScreen(`SensitiveInfo${suffix}`, () =>
    createElement(Inspector, { service: keychainService, suffix }),
  );
}

export const SensitiveInfoDevScreen = createSensitiveInfoDevScreen({ keychainService: '' });
