import type { Documents } from './metaobjects.generated';

const referenceFragment = `
fragment Reference on MetafieldReference {
  __typename
  ... on Collection {
    id
    title
  }
  ... on GenericFile {
    id
    url
  }
  ... on MediaImage {
    id
    image {
      src
    }
  }
  ... on Metaobject {
    id
  }
  ... on Page {
    id
    title
  }
  ... on Product {
    id
    title
  }
  ... on ProductVariant {
    id
    title
  }
  ... on Video {
    id
    sources {
      url
    }
  }
}`;

export const metaobjectQuery: Documents['metaobjectQuery'] = `query metaobject($id: ID, $language: LanguageCode!)
@inContext(language: $language) {
  metaobject(id: $id) {
    id
    handle
    fields {
      key
      reference {
        ...Reference
      }
      value
    }
  }
}${referenceFragment}`;

export const metaobjectByHandleQuery: Documents['metaobjectByHandleQuery'] = `query metaobjectByHandle($handle: MetaobjectHandleInput, $language: LanguageCode!)
@inContext(language: $language) {
  metaobject(handle: $handle) {
    id
    handle
    fields {
      key
      value
    }
  }
}`;

export const metaobjectsQuery: Documents['metaobjectsQuery'] = `query metaobjects($type: String!, $first: Int!, $after: String, $language: LanguageCode!)
@inContext(language: $language) {
  metaobjects(type: $type, first: $first, after: $after) {
    pageInfo {
      endCursor
      hasNextPage
    }
    edges {
      cursor
      node {
        id
        handle
        fields {
          key
          reference {
            ...Reference
          }
          value
        }
      }
    }
  }
}${referenceFragment}`;
