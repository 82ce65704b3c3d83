import type { Documents } from './shop.generated';

/** The shop's groups of filters, and the country whose prices it returns for a shopper's country. */
export const shopQuery: Documents['shopQuery'] = `query shop($country: CountryCode, $metafieldIdentifiers: [HasMetafieldsIdentifier!] = [])
@inContext(country: $country) {
  localization {
    country {
      isoCode
      currency {
        isoCode
      }
    }
  }
  shop {
    metafields(identifiers: $metafieldIdentifiers) {
      createdAt
      description
      id
      key
      namespace
      type
      updatedAt
      value
    }
  }
}`;

/** The web site's redirects from a previous URL. The search may also find similar paths. */
export const redirectsQuery: Documents['redirectsQuery'] = `query redirects($query: String!) {
  urlRedirects(first: 10, query: $query) {
    nodes {
      path
      target
    }
  }
}`;

/** The tags of a collection's products, page by page. They decide which groups of filters the collection has. */
export const getTagsQuery: Documents['getTagsQuery'] = `query tags($id: ID, $handle: String, $after: String) {
  collection(id: $id, handle: $handle) {
    products(first: 250, after: $after) {
      edges {
        node {
          tags
        }
      }
      pageInfo {
        endCursor
        hasNextPage
      }
    }
  }
}`;
