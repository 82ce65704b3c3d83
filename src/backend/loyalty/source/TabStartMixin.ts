import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { VoskDataSource } from '@/backend/client/VoskDataSource';
import { initialDiscoverQuery, initialLoyalty1Query, initialLoyalty2Query } from './tabStart.documents';

const variables = { updateLocation: true };

/**
 * Requests for the first screen of a tab. Each part has the same form as the response for its list alone, so that
 * callers can seed that list's query with it.
 */
export const TabStartMixin = <T extends Constructor<VoskDataSource>>(Parent: T) =>
  class TabStart extends Parent {
    async getInitialDiscover() {
      const data = await this.authGraphQLMultiRequest(initialDiscoverQuery, variables);
      return { data, query: initialDiscoverQuery };
    }

    /** Loads the offers of early and exclusive access. */
    async getInitialLoyalty1() {
      const data = await this.authGraphQLMultiRequest(initialLoyalty1Query, variables);
      return { data, query: initialLoyalty1Query };
    }

    /** Loads achievements, loyalty cards, moments, and the member's gift card, punch card and special features. */
    async getInitialLoyalty2() {
      const data = await this.authGraphQLMultiRequest(initialLoyalty2Query, variables);
      return { data, query: initialLoyalty2Query };
    }
  };
