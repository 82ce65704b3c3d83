export type ContentModel = { readonly id: string | number };

/** The operations of a source that the content domain calls. */
export type ContentImplementation = {
  fetchContentModelInstance(contentEntryId: string): unknown;
  fetchAvailableContentModels(input: object): readonly ContentModel[] | Promise<readonly ContentModel[]>;
};
