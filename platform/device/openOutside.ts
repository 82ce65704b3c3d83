export { openUrl as openOutside } from '@platform/device/openUrl';
