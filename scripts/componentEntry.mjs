import { writeFileSync } from 'node:fs';
import path from 'node:path';

/**
 * Writes a module that renders the default export of a file, and returns its path. Set as `CORLA_LOOK`, it replaces the
 * app in bundles.
 */
export function writeComponentEntry(file, entry) {
  const source = JSON.stringify(path.resolve(file).replace(/\.tsx?$/, ''));
  writeFileSync(
    entry,
    `import { AppRegistry } from 'react-native';
import { runRegisteredApp } from '@platform/device/host';
import Component from ${source};

AppRegistry.registerComponent('app', () => Component);
runRegisteredApp('app');
`,
  );
  return entry;
}
