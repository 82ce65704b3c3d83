const selection = `{
    accessToken {
      accessToken
      expiresAt
      refreshToken
      refreshExpiresAt
    }
  }`;

export const accessTokenCreateMutation = `mutation accessTokenCreateV2(
  $shopifyCustomerId: ID!
  $shopifyCustomerAccessToken: String!
) {
  accessTokenCreateV2(input: {
    shopifyCustomerId: $shopifyCustomerId
    shopifyCustomerAccessToken: $shopifyCustomerAccessToken
  }) ${selection}
}`;

export const accessTokenRefreshMutation = `mutation accessTokenRefresh($shopifyCustomerId: ID!, $refreshToken: String!) {
  accessTokenRefresh(input: { shopifyCustomerId: $shopifyCustomerId, refreshToken: $refreshToken }) ${selection}
}`;
