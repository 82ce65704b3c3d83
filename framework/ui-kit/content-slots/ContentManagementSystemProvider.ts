import type { ContentManagementSystemLocator } from './ContentManagementSystemLocator';

export enum ContentManagementSystemEnvironment {
  DEV = 1,
  UAT = 2,
  NONE = 3,
  PROD = 4,
}

export type ProviderConfiguration = {
  propertyId: number | string;
  environment: ContentManagementSystemEnvironment;
};

/** One entry of a slot: what its editors have filled in. */
export type CMSInstance = Record<string, unknown>;

/** A slot as it is in the document, but with those instances alone that are for here and now. */
export type CMSSlotContent = Record<string, unknown> & { instances: CMSInstance[] };

export type SlotContext = { locator: Pick<ContentManagementSystemLocator, 'getCurrentLocation'> };

/** Where the content of a property comes from. */
export abstract class ContentManagementSystemProvider {
  readonly propertyId: number | string;
  readonly environment: ContentManagementSystemEnvironment;

  constructor({ environment, propertyId }: ProviderConfiguration) {
    this.propertyId = propertyId;
    this.environment = environment;
  }

  /** Null for a slot that is not there. Some slots hold a list of instances for each of several identifiers. */
  abstract contentForSlot(
    group: string,
    slot: string,
    identifier?: string,
    context?: SlotContext,
  ): Promise<CMSSlotContent | null>;

  /** Null when the slot has none, or when they cannot be had. */
  abstract identifiersForSlot(group: string, slot: string): Promise<string[] | null>;

  /** All slots of a group, as they are in the document. */
  abstract contentForGroup(group: string): Promise<unknown>;
}
