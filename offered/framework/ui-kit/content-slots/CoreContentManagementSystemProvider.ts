import { isObject } from '@framework/guards/isObject';
import { TKNetwork } from '@offered/framework/ui-kit/network';
import type { AxiosResponse } from 'axios';
import {
  type CMSInstance,
  type CMSSlotContent,
  ContentManagementSystemEnvironment,
  ContentManagementSystemProvider,
  type ProviderConfiguration,
  type SlotContext,
} from './ContentManagementSystemProvider';
import { Settings } from './Settings';
import {
  targetInstancesByCity,
  targetInstancesByCountry,
  targetInstancesByDate,
  targetInstancesByPostalCode,
  targetInstancesByRegion,
  targetInstancesByState,
  targetInstancesByTimeOfDay,
  targetInstancesByTimeZone,
} from './targeting';

const targetPredicates = [
  targetInstancesByCity,
  targetInstancesByCountry,
  targetInstancesByPostalCode,
  targetInstancesByRegion,
  targetInstancesByState,
  targetInstancesByTimeOfDay,
  targetInstancesByTimeZone,
];

/** The slots by group and name, and the targets that instances can refer to. */
type ContentDocument = Record<string, unknown>;

const STALE_AFTER_MS = 15 * 60_000;

/** Reads the content slots of a website or an app from a single document, which is refetched after 15 minutes. */
export class CoreContentManagementSystemProvider extends ContentManagementSystemProvider {
  readonly productionBaseEndpoint = Settings.productionContentHost;
  readonly developmentBaseEndpoint = Settings.developmentContentHost;
  readonly network: TKNetwork;
  /** The requests for documents by path, including pending ones. */
  readonly cache = new Map<string, Promise<AxiosResponse<ContentDocument>>>();
  /** The timestamp until which the loaded documents are used. */
  maxAge = 0;

  constructor(configuration: ProviderConfiguration) {
    super(configuration);
    const isProduction = this.environment === ContentManagementSystemEnvironment.PROD;
    this.network = new TKNetwork({
      baseURL: isProduction ? this.productionBaseEndpoint : this.developmentBaseEndpoint,
    });
  }

  pullContent(): Promise<AxiosResponse<ContentDocument>> {
    const path = `/prod/property${encodeURIComponent(this.propertyId)}/cms/${this.environment}.json`;
    const cached = this.cache.get(path);
    const now = Date.now();
    if (cached && now <= this.maxAge) return cached;
    const request = this.network.get(path).then(checkDocument);
    this.cache.set(path, request);
    this.maxAge = now + STALE_AFTER_MS;
    request.catch(() => {
      // The cache may already contain a newer request.
      if (this.cache.get(path) === request) this.cache.delete(path);
    });
    return request;
  }

  async contentForSlot(
    group: string,
    slot: string,
    identifier?: string,
    context?: SlotContext,
  ): Promise<CMSSlotContent | null> {
    try {
      const { data: document } = await this.pullContent();
      const slotRecord = readSlot(document, group, slot);
      if (!slotRecord) return null;
      const instances = this.currentInstances({ instances: listInstances(slotRecord, identifier) });
      return { ...slotRecord, instances: await this.targetInstances(instances, document._Targets, context) };
    } catch (error) {
      return logAndThrow(error);
    }
  }

  async contentForGroup(group: string): Promise<unknown> {
    try {
      return (await this.pullContent()).data[group];
    } catch (error) {
      return logAndThrow(error);
    }
  }

  async identifiersForSlot(group: string, slot: string): Promise<string[] | null> {
    try {
      const slotRecord = readSlot((await this.pullContent()).data, group, slot);
      return slotRecord?.instantiable && isObject(slotRecord.instances)
        ? Object.keys(slotRecord.instances)
        : null;
    } catch (error) {
      console.log(`Error getting identifiers for group ${group} slot ${slot}`, error);
      return null;
    }
  }

  /** Returns the current instances. One with `overwrite` removes earlier ones and those of other campaigns. */
  currentInstances({ instances }: { instances?: CMSInstance[] }): CMSInstance[] {
    const current = targetInstancesByDate(instances ?? []);
    const first = current.find(({ overwrite }) => overwrite);
    if (!first) return current;
    return current.slice(current.indexOf(first)).filter(({ campaign }) => campaign === first.campaign);
  }

  /** Returns the instances for this device. Its location is requested only if the document has targets. */
  async targetInstances(
    instances: CMSInstance[],
    targets: unknown,
    context?: SlotContext,
  ): Promise<CMSInstance[]> {
    if (!Array.isArray(targets) || targets.length === 0) return instances;
    const location = await context?.locator.getCurrentLocation();
    return instances.filter((instance) =>
      targetPredicates.every((matches) => matches(instance, targets, location)),
    );
  }
}

/** Throws if the response is not a content document, but for example a gateway's login page. */
function checkDocument(response: AxiosResponse<unknown>): AxiosResponse<ContentDocument> {
  const { data } = response;
  if (!isObject(data)) throw new Error('The answer is not a content document.');
  return { ...response, data };
}

function readSlot(document: ContentDocument, group: string, slot: string) {
  const { [group]: slots } = document;
  const slotRecord = isObject(slots) ? slots[slot] : undefined;
  return isObject(slotRecord) ? slotRecord : undefined;
}

function listInstances({ instances, instantiable }: Record<string, unknown>, identifier = ''): CMSInstance[] {
  const list = instantiable && isObject(instances) ? instances[identifier] : instances;
  return Array.isArray(list) ? list.filter(isObject) : [];
}

function logAndThrow(error: unknown): never {
  const text = error instanceof Error ? error.message : String(error);
  console.warn(`CoreContentManagementSystemProvider\nError: ${text}`);
  throw error;
}
