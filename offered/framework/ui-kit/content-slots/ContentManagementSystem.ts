import { ContentManagementSystemLocator } from './ContentManagementSystemLocator';
import type { CMSSlotContent, ContentManagementSystemProvider } from './ContentManagementSystemProvider';

/** Loads the content slots that the retailer's editors fill, and filters them for the shopper's location. */
export class ContentManagementSystem {
  readonly locator = new ContentManagementSystemLocator();

  constructor(readonly provider: ContentManagementSystemProvider) {}

  /** Whether the app may request the location permission from the shopper. */
  set shouldPromptForGelolocationPermission(should: boolean) {
    this.locator.shouldPromptForGelolocationPermission = should;
  }

  set shouldFallbackToGeoIP(should: boolean) {
    this.locator.shouldFallbackToGeoIP = should;
  }

  contentForSlot(group: string, slot: string, identifier?: string): Promise<CMSSlotContent | null> {
    return this.provider.contentForSlot(group, slot, identifier, { locator: this.locator });
  }

  contentForGroup(group: string): Promise<unknown> {
    return this.provider.contentForGroup(group);
  }

  identifiersForSlot(group: string, slot: string): Promise<string[] | null> {
    return this.provider.identifiersForSlot(group, slot);
  }

  log(group: string, slot: string, identifier?: string): void {
    const lines = [
      ` group: ${group}`,
      ` slot: ${slot}`,
      ...(identifier ? [` identifier: ${identifier}`] : []),
    ];
    console.log('%cContentManagementSystem\n%c%s', 'color: blue', 'color: grey', lines.join('\n'));
  }
}
