export { CORS_REQUIRED, HttpContext } from './HttpContext';
export { TKNetwork } from './TKNetwork';
