export { TouchEventBoundary as TouchBoundary } from '@sentry/react-native';
