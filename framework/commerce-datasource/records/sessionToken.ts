/** What a customer's requests are sent with. */
export type SessionToken = { expiresAt: Date; token: string };

export const sessionToken = (node: { accessToken: string; expiresAt: string }): SessionToken => ({
  expiresAt: new Date(node.expiresAt),
  token: node.accessToken,
});
