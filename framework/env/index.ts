export { DevMenu } from './devMenu/DevMenu';
export { defineDevMenuScreen } from './devMenu/defineDevMenuScreen';
export * as TarvikEnv from './env';
export { env } from './env';
