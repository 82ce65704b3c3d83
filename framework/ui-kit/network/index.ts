export { APP_INTERCEPTOR } from './appInterceptors';
export { CORS_REQUIRED, HttpContext } from './HttpContext';
export { TKNetwork, TKNetwork as default } from './TKNetwork';
