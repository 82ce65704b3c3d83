export { storageDevScreens as devScreens } from './storageDevScreens';
