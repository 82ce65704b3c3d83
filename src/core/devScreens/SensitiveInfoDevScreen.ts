import { type DevMenuScreen, defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
import { lateComponent } from '@platform/network/lateComponent';
import { createElement } from 'react';

const Inspector = lateComponent(() => import('./SensitiveInfoInspector'));

/** A screen that lists the keys of one service of the secure storage; the empty name is the default service. */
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
