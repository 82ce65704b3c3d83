export { ContentManagementSystem } from './ContentManagementSystem';
export {
  type CMSInstance,
  type CMSSlotContent,
  ContentManagementSystemEnvironment,
  ContentManagementSystemProvider,
} from './ContentManagementSystemProvider';
export { CoreContentManagementSystemProvider } from './CoreContentManagementSystemProvider';
export { Settings } from './Settings';
