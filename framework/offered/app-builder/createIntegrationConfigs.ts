import type { IntegrationState } from '@framework/app-builder/integrations/core/integrationState';
import { getDefaultedEntity } from '@framework/app-builder/integrations/domain/entityStates';
import type { Action } from '@framework/app-builder/store/actions';

/** An integration of a shop, as the content-management service returns it. */
type IntegrationRecord = {
  readonly id: string | number;
  readonly integration: {
    readonly value: string;
    readonly integration_type: { readonly name: string };
  };
  readonly integration_setting_values: readonly {
    readonly integration_setting_option: { readonly value: string };
    readonly value: unknown;
  }[];
};

const DOMAIN_SUFFIX = '-domain';

/** Creates functions that find the data sources of other instances in the store's state at the time of the call. */
export function createInstanceGetters(store: { readonly state: IntegrationState }) {
  const getter = (domainName: keyof IntegrationState['domainResources']) => (instanceId?: string | null) =>
    getDefaultedEntity(instanceId)(store.state.domainResources[domainName])?.instance;
  return {
    getAccountInstance: getter('account'),
    getAnalyticsInstance: getter('analytics'),
    getProductInstance: getter('product'),
    getReviewInstance: getter('review'),
    getSearchInstance: getter('search'),
  };
}

export const createInstanceOptions = (store: { readonly state: IntegrationState }) => ({
  instanceGetters: createInstanceGetters(store),
});

/**
 * Creates the actions that configure an instance for each of the given records. Records without a domain are omitted.
 */
export const createIntegrationConfigs = ({
  integrations,
  state,
}: {
  integrations: readonly IntegrationRecord[];
  state: IntegrationState;
}): Action[] =>
  integrations.flatMap(({ id, integration, integration_setting_values: settings }) => {
    const type = integration.integration_type.name;
    if (!type.includes(DOMAIN_SUFFIX)) return [];
    const domainName = type.replace(DOMAIN_SUFFIX, '');
    const configData = Object.fromEntries(
      settings.map(({ integration_setting_option, value }) => [integration_setting_option.value, value]),
    );
    return Object.entries(state.domains)
      .filter(([name]) => name === domainName)
      .map(([, { domainActionCreators }]) =>
        domainActionCreators.setConfig.create(
          String(id),
          integration.value,
          configData,
          createInstanceOptions({ state }),
        ),
      );
  });
