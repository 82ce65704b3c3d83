import { metafieldFragment } from '@framework/storefront-api/fragments';
import type { Documents } from './menus.generated';
import type { NumberedDocument } from './numberedDocuments';

const context = '@inContext(country: $country, language: $language)';

const imageFragments = `${metafieldFragment}
fragment CollectionImage on Image {
  id
  altText
  height
  url
  width
}
fragment Picture on MediaImage {
  image {
    id
    originalSrc
  }
}
fragment MetafieldWithPictures on Metafield {
  ...Metafield
  references(first: 50) {
    nodes {
      ...Picture
    }
  }
}
fragment Details on Metaobject {
  fields {
    key
    reference {
      ...Picture
    }
    value
  }
}`;

export const collectionsQuery: Documents['collectionsQuery'] = `query collections(
  $collectionIds: [ID!]!
  $metafieldsIdentifiers: [HasMetafieldsIdentifier!]!
  $country: CountryCode
  $language: LanguageCode!
) ${context} {
  nodes(ids: $collectionIds) {
    ... on Article {
      id
      handle
      image {
        ...CollectionImage
      }
      metafields(identifiers: $metafieldsIdentifiers) {
        ...MetafieldWithPictures
      }
      title
    }
    ... on Collection {
      id
      description
      descriptionHtml
      handle
      image {
        ...CollectionImage
      }
      metafields(identifiers: $metafieldsIdentifiers) {
        ...MetafieldWithPictures
        reference {
          ...Details
        }
      }
      title
    }
    ... on Page {
      id
      handle
      metafields(identifiers: $metafieldsIdentifiers) {
        ...MetafieldWithPictures
        reference {
          ...Picture
        }
      }
      onlineStoreUrl
      title
    }
  }
}${imageFragments}`;

export const collectionByHandleQuery: Documents['collectionByHandleQuery'] = `query collectionByHandle(
  $handle: String!
  $metafieldsIdentifiers: [HasMetafieldsIdentifier!]!
  $country: CountryCode
  $language: LanguageCode!
) ${context} {
  collectionByHandle(handle: $handle) {
    id
    title
    handle
    description
    descriptionHtml
    image {
      ...CollectionImage
    }
    metafields(identifiers: $metafieldsIdentifiers) {
      ...MetafieldWithPictures
      reference {
        ...Picture
        ...Details
      }
    }
  }
}${imageFragments}`;

const menuFragments = `
fragment Item on MenuItem {
  id
  resourceId
  tags
  title
  type
  url
}
fragment Entries on Menu {
  id
  handle
  items {
    ...Item
    items {
      ...Item
      items {
        ...Item
      }
    }
  }
}`;

/** Builds a query for several menus. They are numbered: "menu0" has the handle "handle0". */
export function buildMenusQuery(count: number): NumberedDocument<Documents['menusQuery']> {
  const numbers = Array.from({ length: count }, (_, index) => index);
  return `query menus(
  ${numbers.map((number) => `$handle${number}: String!`).join(' ')}
  $country: CountryCode
  $language: LanguageCode!
) ${context} {
  ${numbers.map((number) => `menu${number}: menu(handle: $handle${number}) { ...Entries }`).join('\n  ')}
}${menuFragments}`;
}

/** The query for one menu. The response's type is generated from it. */
export const menusQuery = buildMenusQuery(1);

/** The links in a menu of related collections. */
export const relatedCollectionsQuery: Documents['relatedCollectionsQuery'] = `query menu($handle: String!, $country: CountryCode, $language: LanguageCode!)
${context} {
  menu(handle: $handle) {
    items {
      title
      url
    }
  }
}`;
