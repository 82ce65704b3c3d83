import {
  type CMSSlotContent,
  ContentManagementSystem,
  type ContentManagementSystemProvider,
} from '@offered/framework/ui-kit/content-slots';
import { type ComponentType, useEffect, useState } from 'react';

type SlotProps = {
  cmsProviderManagementConfig: ContentManagementSystemProvider;
  cmsProviderGroup: string;
  cmsProviderSlot: string;
  /** Selects one of the lists in a slot that has several. */
  cmsProviderIdentifier?: string;
};

/** Passes the content of a slot to a component. It is fetched once; change the `key` for another slot. */
export function withCMSProvider<P extends { cmsData?: CMSSlotContent | null }>(Content: ComponentType<P>) {
  return function CommerceProvider(props: P & SlotProps) {
    const [cmsData, setCmsData] = useState<CMSSlotContent | null>(null);
    const [initialSlot] = useState<SlotProps>(props);
    useEffect(() => {
      fetchSlot(initialSlot).then(setCmsData);
    }, [initialSlot]);
    return <Content {...props} cmsData={cmsData} />;
  };
}

async function fetchSlot({
  cmsProviderGroup: group,
  cmsProviderIdentifier: identifier,
  cmsProviderManagementConfig: provider,
  cmsProviderSlot: slot,
}: SlotProps): Promise<CMSSlotContent | null> {
  try {
    return await new ContentManagementSystem(provider).contentForSlot(group, slot, identifier);
  } catch (error) {
    console.warn(`Error fetching content for slot ${group}, ${slot}, ${identifier}`, error);
    return null;
  }
}
