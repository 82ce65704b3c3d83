export { TouchEventBoundary as TouchBoundary } from '@sentry/react-native';

export const touchLabel = (label?: string) => ({ 'sentry-label': label });
