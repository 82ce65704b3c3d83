import type { BasicProductFragment } from '@offered/framework/commerce-datasource/operations/responses.generated';

/** Adds the fields of a listed product that were not requested. */
export const withOptionalFields = (node: BasicProductFragment): Required<BasicProductFragment> => ({
  metafields: [],
  options: [],
  tags: [],
  totalInventory: null,
  variants: { edges: [] },
  ...node,
});
