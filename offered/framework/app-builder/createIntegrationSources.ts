import type { PageSources } from '@framework/app-builder/store/pageStore';
import { findRecord } from '@framework/app-builder/store/records';
import { safely } from './store/safely';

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

type Getter = (instanceId?: string) => unknown;
type InstanceGetters = Readonly<
  Record<`get${'Account' | 'Analytics' | 'Product' | 'Review' | 'Search'}Instance`, Getter>
>;

/** Creates the sources for the integrations that have its name. */
type Implementation = {
  readonly implementationName: string;
  readonly domains: readonly string[];
  create(
    configData: Readonly<Record<string, unknown>>,
    options: { readonly instanceGetters: InstanceGetters },
  ): unknown;
};

const DOMAIN_SUFFIX = '-domain';

/** Creates the sources of a page from its integrations. Those without a domain or an implementation are omitted. */
export function createIntegrationSources(
  integrations: readonly IntegrationRecord[],
  implementations: readonly Implementation[],
): PageSources {
  const sources = new Map<string, Map<string, unknown>>();
  const getter =
    (domain: string): Getter =>
    (id) =>
      findRecord(sources.get(domain), id);
  /** With these, a source finds those of other instances. */
  const instanceGetters: InstanceGetters = {
    getAccountInstance: getter('account'),
    getAnalyticsInstance: getter('analytics'),
    getProductInstance: getter('product'),
    getReviewInstance: getter('review'),
    getSearchInstance: getter('search'),
  };
  for (const { id, integration, integration_setting_values: settings } of integrations) {
    const type = integration.integration_type.name;
    const domain = type.replace(DOMAIN_SUFFIX, '');
    const implementation = implementations.find(
      ({ domains, implementationName }) =>
        implementationName === integration.value && domains.includes(domain) && domain !== type,
    );
    if (!implementation) continue;
    const configData = Object.fromEntries(
      settings.map(({ integration_setting_option, value }) => [integration_setting_option.value, value]),
    );
    safely(
      `The source "${integration.value}"`,
      () => {
        const source = implementation.create(configData, { instanceGetters });
        sources.set(domain, new Map(sources.get(domain)).set(String(id), source));
      },
      undefined,
    );
  }
  return Object.fromEntries(
    [...sources].map(([domain, instances]) => [domain, Object.fromEntries(instances)]),
  );
}
