export { TouchEventBoundary } from '@sentry/react-native';
