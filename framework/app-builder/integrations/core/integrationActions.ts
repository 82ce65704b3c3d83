import { createActionCreator } from '@framework/app-builder/store/actions';
import { createDomainActionCreators } from '../kit/domainActions';

export const integrationActionCreators = {
  /** `setImplementation` reaches every domain that the implementation names. */
  ...createDomainActionCreators({ domainName: 'integration' }),
  readyForRegistration: createActionCreator({
    actionKey: 'integration:readyForRegistration',
    callback: () => undefined,
  }),
  clearAllInstances: createActionCreator({
    actionKey: 'integration:clearAllInstances',
    callback: () => undefined,
  }),
};
