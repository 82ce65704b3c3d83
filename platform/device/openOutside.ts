export { openUrl as openOutside } from './openUrl';
