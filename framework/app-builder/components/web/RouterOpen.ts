import { createActionCreator } from '@framework/app-builder/store/actions';

/** Asks the page's store to go to another address. */
export const RouterOpen = createActionCreator({
  actionKey: 'Router.open',
  callback: (address: string) => address,
});
