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

/** An entry of a content slot, with the fields filled in by its editors. */
export type CMSInstance = Record<string, unknown>;

/** A content slot, with only the instances for the current time and place. */
export type CMSSlotContent = Record<string, unknown> & { instances: CMSInstance[] };

export type SlotContext = { locator: Pick<ContentManagementSystemLocator, 'getCurrentLocation'> };

/** The source of all content slots of a property, such as a website or an app. */
export abstract class ContentManagementSystemProvider {
  readonly propertyId: number | string;
  readonly environment: ContentManagementSystemEnvironment;

  constructor({ environment, propertyId }: ProviderConfiguration) {
    this.propertyId = propertyId;
    this.environment = environment;
  }

  /** Returns null for an unknown slot. In slots with several lists, the identifier selects one. */
  abstract contentForSlot(
    group: string,
    slot: string,
    identifier?: string,
    context?: SlotContext,
  ): Promise<CMSSlotContent | null>;

  /** Returns null if the slot has no identifiers, or if they cannot be loaded. */
  abstract identifiersForSlot(group: string, slot: string): Promise<string[] | null>;

  /** Returns all slots of a group without filtering them. */
  abstract contentForGroup(group: string): Promise<unknown>;
}
