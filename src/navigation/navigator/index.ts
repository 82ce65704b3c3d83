export { type Navigator, type NavigatorParams, useNavigator } from './useNavigator';
export { useRouteParams } from './useRouteParams';
