import { isSuccess } from '@framework/storefront-api/http';
import { getServiceTime } from '@/core/dates/serviceTime';
import { type Guarded, g } from '@/core/guards/g';
import { decodeTokenPart, parseBase64UrlJson } from './base64Url';
import { getCustomerAccountConfig } from './config';
import { AUTH_CLOCK_SKEW_MS } from './constants';
import { discoveryService } from './discoveryService';
import { requestWithRetries } from './request';
import { verifyRs256 } from './verifyRs256';

const isOptionalString = g.string().optional();

const isAudience = (value: unknown): value is string | string[] | undefined =>
  isOptionalString(value) || g.array(g.string())(value);

const isHeader = g.object({ alg: isOptionalString, kid: isOptionalString, typ: isOptionalString });
const isPayload = g.object({
  aud: isAudience,
  exp: g.number().optional(),
  iat: g.number().optional(),
  iss: isOptionalString,
  nonce: isOptionalString,
});
const isKeySet = g.object({
  keys: g.array(
    g.object({
      alg: isOptionalString,
      e: isOptionalString,
      kid: isOptionalString,
      kty: isOptionalString,
      n: isOptionalString,
      use: isOptionalString,
    }),
  ),
});

type Expected = { issuer: string; clientId: string; nonce?: string };

function assertTokenClaims(payload: Guarded<typeof isPayload>, expected: Expected): void {
  const { issuer, clientId, nonce } = expected;
  const now = Math.floor(getServiceTime() / 1000);
  const skew = AUTH_CLOCK_SKEW_MS / 1000;
  const { aud, exp, iat, iss } = payload;
  if (iss !== issuer) throw new Error('Invalid id_token issuer.');
  if (!(Array.isArray(aud) ? aud.includes(clientId) : aud === clientId)) {
    throw new Error('Invalid id_token audience.');
  }
  if (exp === undefined || exp < now - skew) throw new Error('id_token expired.');
  if (iat === undefined || iat > now + skew) throw new Error('Invalid id_token issued-at claim.');
  if (nonce && payload.nonce !== nonce) throw new Error('Invalid id_token nonce.');
}

async function fetchKey(url: string, id: string): Promise<{ e: string; n: string }> {
  const { status, data } = await requestWithRetries({ method: 'GET', url });
  if (!isSuccess(status)) throw new Error(`Failed to fetch JWKS: ${status}`);
  if (!isKeySet(data)) throw new Error('Invalid JWKS response.');
  const key = data.keys.find(({ kid }) => kid === id);
  if (!key) throw new Error('No matching JWKS key found for id_token.');
  const { e, kty, n } = key;
  if (!kty || !n || !e) throw new Error('Invalid JWKS key for id_token verification.');
  if (kty !== 'RSA') throw new Error(`Unsupported JWKS key type for id_token verification: ${kty}`);
  return { e, n };
}

/** Checks that a token is valid, and was issued by the shop's identity service for this app and sign-in. */
export async function validateIdToken({
  idToken,
  nonce,
}: {
  idToken: string;
  nonce?: string;
}): Promise<void> {
  const { oauthClientId, shopDomain } = await getCustomerAccountConfig();
  const { issuer, jwks_uri } = await discoveryService.getOpenIdConfig(shopDomain);

  const [headerPart, payloadPart, signaturePart] = idToken.split('.');
  if (!headerPart || !payloadPart || !signaturePart) throw new Error('Invalid id_token format.');
  const header = parseBase64UrlJson(headerPart, isHeader);
  if (!header) throw new Error('Invalid id_token header.');
  const payload = parseBase64UrlJson(payloadPart, isPayload);
  if (!payload) throw new Error('Invalid id_token payload.');
  assertTokenClaims(payload, { issuer, clientId: oauthClientId, nonce });

  if (header.alg !== 'RS256') throw new Error('Unsupported id_token algorithm.');
  if (!header.kid) throw new Error('Missing id_token key id.');
  const key = await fetchKey(jwks_uri, header.kid);
  const signature = decodeTokenPart(signaturePart);
  if (!signature || !verifyRs256(`${headerPart}.${payloadPart}`, signature, key)) {
    throw new Error('Invalid id_token signature.');
  }
}
