/** The signed-in customer's access token. */
export type SessionToken = { expiresAt: Date; token: string };

export const sessionToken = (node: { accessToken: string; expiresAt: string }): SessionToken => ({
  expiresAt: new Date(node.expiresAt),
  token: node.accessToken,
});
