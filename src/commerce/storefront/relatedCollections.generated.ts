// Written by scripts/graphqlTypes/run.ts.

export type MenuQueryVariables = {
  handle: string;
  country?: string | null | undefined;
  language: string;
};

export type MenuQuery = { menu: { items: Array<{ title: string, url: string | null }> } | null };
