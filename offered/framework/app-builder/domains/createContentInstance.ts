import { type AsyncState, loadInto, operation } from '@framework/app-builder/store/asyncState';
import { addRecord, field, type Records, type Stateful } from '@framework/app-builder/store/records';
import { joinById } from './joinById';

type ContentModel = { readonly id: string | number };

/** The operations of a source that the content domain calls. */
type ContentImplementation = {
  fetchContentModelInstance(contentEntryId: string): unknown;
  fetchAvailableContentModels(input: object): readonly ContentModel[] | Promise<readonly ContentModel[]>;
};

type EntryState = {
  /** `contentInstanceId` is the id of this entry, not of the domain's instance. */
  readonly contentEntry: AsyncState<{ contentInstanceId: string; value: unknown } | undefined>;
};
type InstanceState = {
  readonly availableContent: AsyncState<readonly ContentModel[]>;
  readonly contentEntries: Records<EntryState & ReturnType<typeof createEntry>>;
};

function createEntry(source: ContentImplementation, contentEntryId: string, entry: Stateful<EntryState>) {
  const initialState: EntryState = { contentEntry: { status: 'idle', payload: undefined } };
  return {
    ...initialState,
    contentEntryId,
    fetchSelectedContentResults: loadInto(field(entry, 'contentEntry'), async () => ({
      contentInstanceId: contentEntryId,
      value: await source.fetchContentModelInstance(contentEntryId),
    })),
  };
}

/** Creates the editors' content that components of a page have requested. */
export function createContentInstance(
  source: ContentImplementation,
  instanceId: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = {
    availableContent: { status: 'idle', payload: [] },
    contentEntries: new Map(),
  };
  return {
    ...initialState,
    instanceId,
    addContentEntry: (contentEntryId: string) =>
      addRecord(field(instance, 'contentEntries'), contentEntryId, (entry) =>
        createEntry(source, contentEntryId, entry),
      ),
    fetchAvailableContentResults: operation(field(instance, 'availableContent'), {
      call: (input: object = {}) => source.fetchAvailableContentModels(input),
      toPayload: (models) => joinById(models),
    }),
  };
}
