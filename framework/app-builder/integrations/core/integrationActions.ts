import { createActionCreator } from '@framework/app-builder/store/actions';
import { createDomainActionCreators } from '../domain/domainActions';

/** The actions that concern all commerce domains of a page. */
export const integrationActionCreators = {
  /** `setImplementation` is passed on to every domain that the implementation supports. */
  ...createDomainActionCreators({ domainName: 'integration' }),
  /** Dispatched once all domains receive actions, so that implementations can be registered. */
  readyForRegistration: createActionCreator({
    actionKey: 'integration:readyForRegistration',
    callback: () => undefined,
  }),
  clearAllInstances: createActionCreator({
    actionKey: 'integration:clearAllInstances',
    callback: () => undefined,
  }),
};
