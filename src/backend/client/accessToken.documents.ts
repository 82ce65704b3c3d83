import type { Documents } from './accessToken.generated';

const selection = `{
    accessToken {
      accessToken
      expiresAt
      refreshToken
      refreshExpiresAt
    }
  }`;

export const accessTokenCreateMutation: Documents['accessTokenCreateMutation'] = `mutation accessTokenCreateV2(
  $shopifyCustomerId: ID!
  $shopifyCustomerAccessToken: String!
) {
  accessTokenCreateV2(input: {
    shopifyCustomerId: $shopifyCustomerId
    shopifyCustomerAccessToken: $shopifyCustomerAccessToken
  }) ${selection}
}`;

export const accessTokenRefreshMutation: Documents['accessTokenRefreshMutation'] = `mutation accessTokenRefresh($shopifyCustomerId: ID!, $refreshToken: String!) {
  accessTokenRefresh(input: { shopifyCustomerId: $shopifyCustomerId, refreshToken: $refreshToken }) ${selection}
}`;
