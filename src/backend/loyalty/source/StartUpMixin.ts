import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { initialDiscoverQuery, initialLoyalty1Query, initialLoyalty2Query } from './startUp.documents';

const variables = { updateLocation: true };

/**
 * Requests for the first screen of a tab. The parts have the same form as the single lists, so that callers can write
 * them to those lists' queries.
 */
export const StartUpMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class StartUp extends Parent {
    async getInitialDiscover() {
      const data = await this.authGraphQLMultiRequest(initialDiscoverQuery, variables);
      return { data, query: initialDiscoverQuery };
    }

    async getInitialLoyalty1() {
      const data = await this.authGraphQLMultiRequest(initialLoyalty1Query, variables);
      return { data, query: initialLoyalty1Query };
    }

    async getInitialLoyalty2() {
      const data = await this.authGraphQLMultiRequest(initialLoyalty2Query, variables);
      return { data, query: initialLoyalty2Query };
    }
  };
