import { AnchorView } from '@framework/app-builder/components/AnchorView';
import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { useLoadedEntry } from '@framework/app-builder/zones/shared/useLoadedEntry';
import { useContentInstance } from '../domains/contentHooks';

// The tags by which expressions find the content. The second one is always "success", since the state only determines
// which children are shown.
const TAGS = ['EnhancedContentModelZone', 'success'];

type Props = CommonProps & { contentEntryId?: string; instanceId?: string };

/** Fetches an entry of the content domain, and provides it to the expressions inside as `selectedContent`. */
function BaseContentModelZoneV2({ children, contentEntryId, instanceId, ...view }: Props) {
  const instance = useContentInstance(instanceId);
  const entry = contentEntryId ? instance?.getContentEntry(contentEntryId) : undefined;
  const status = entry?.contentEntry.status;
  useLoadedEntry({
    id: contentEntryId,
    value: entry?.contentEntry,
    add: instance && contentEntryId ? () => instance.addContentEntry(contentEntryId) : undefined,
    fetch: () => entry?.fetchSelectedContentResults(),
  });
  return (
    <AnchorView {...view}>
      <ExpressionDataProvider
        tags={TAGS}
        value={{ selectedContent: entry?.contentEntry.payload, id: entry?.contentEntryId }}
      >
        {getChildrenWithLoadingState(children, status === 'idle' ? 'success' : (status ?? 'loading'))}
      </ExpressionDataProvider>
    </AnchorView>
  );
}

export const ContentModelZoneV2 = bindComponent(BaseContentModelZoneV2, { contentEntryId: 'text' });
