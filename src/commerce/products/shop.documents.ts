/** Metafields of the shop itself, among them its groups of filters. */
export const getShopMetafields = `query shop($metafieldIdentifiers: [HasMetafieldsIdentifier!] = []) {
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

/** The tags of a collection's products, by which those groups are narrowed to the ones that apply. */
export const getTagsQuery = `query tags($id: ID, $handle: String) {
  collection(id: $id, handle: $handle) {
    products(first: 250) {
      edges {
        node {
          tags
        }
      }
    }
  }
}`;
