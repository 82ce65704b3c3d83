export { DevMenu } from '@framework/env/devMenu/DevMenu';
export { defineDevMenuScreen } from '@framework/env/devMenu/defineDevMenuScreen';
export * as TarvikEnv from '@framework/env/env';
export { env } from '@framework/env/env';
export { createDevMenu } from './createDevMenu';
