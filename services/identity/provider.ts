import { generateKeyPairSync, randomBytes } from 'node:crypto';
import { localSettings } from '@config/local';
import type { RegionCode } from '@framework/env/config';
import { findSession } from '@services/core/testSessions';
import { findCustomerById } from '@services/seed/customers';
import Provider, { type Configuration, interactionPolicy, type KoaContextWithOIDC } from 'oidc-provider';
import { messagePage, signedInPage } from './loginPage';
import { MemoryAdapter } from './MemoryAdapter';

const SCOPES = ['openid', 'email', 'customer-account-api:full'];

export const LOGIN_PATH = '/authentication/login/';

const settings = localSettings(0);
const cookieKeys = [randomBytes(24).toString('hex')];
let signingKey: object | undefined;

function getSigningKey(): object {
  signingKey ??= {
    ...generateKeyPairSync('rsa', { modulusLength: 2048 }).privateKey.export({ format: 'jwk' }),
    alg: 'RS256',
    use: 'sig',
  };
  return signingKey;
}

/** Grants the app every scope that it requests, without asking the customer. */
async function grantAllScopes(ctx: KoaContextWithOIDC) {
  const { client, session, provider } = ctx.oidc;
  if (!client || !session?.accountId) return undefined;
  const grantId = session.grantIdFor(client.clientId);
  const grant =
    (grantId && (await provider.Grant.find(grantId))) ||
    new provider.Grant({ clientId: client.clientId, accountId: session.accountId });
  grant.addOIDCScope(SCOPES.join(' '));
  await grant.save();
  return grant;
}

function createPolicy() {
  const policy = interactionPolicy.base();
  // Skips the page that asks the customer to confirm the app's sign-in.
  policy.get('consent')?.checks.remove('native_client_prompt');
  return policy;
}

/** Creates the identity provider for one region's shop, at the URL of the request. */
export function createProvider(region: RegionCode, address: string): Provider {
  const redirectUri = `shop.${settings[`SHOP_ID_${region}`]}.app://callback`;
  const configuration: Configuration = {
    clients: [
      {
        client_id: settings[`CUSTOMER_ACCOUNT_CLIENT_ID_${region}`] ?? '',
        application_type: 'native',
        token_endpoint_auth_method: 'none',
        redirect_uris: [redirectUri],
        post_logout_redirect_uris: [redirectUri],
        response_types: ['code'],
        grant_types: ['authorization_code', 'refresh_token'],
        id_token_signed_response_alg: 'RS256',
      },
    ],
    responseTypes: ['code'],
    scopes: SCOPES,
    // The ID token contains the browser's session, so that the app can end it without the browser's cookies.
    claims: { openid: ['sub', 'sid'], email: ['email', 'email_verified'] },
    conformIdTokenClaims: false,
    pkce: { methods: ['S256'], required: () => true },
    issueRefreshToken: async () => true,
    loadExistingGrant: grantAllScopes,
    findAccount: async (_ctx, id, token) => {
      const customer = findCustomerById(id);
      return (
        customer && {
          accountId: id,
          claims: async () => ({
            sub: id,
            sid: token?.sessionUid,
            email: customer.email,
            email_verified: true,
          }),
        }
      );
    },
    interactions: { url: (_ctx, { uid }) => LOGIN_PATH + uid, policy: createPolicy() },
    clientBasedCORS: () => true,
    adapter: MemoryAdapter,
    cookies: { keys: cookieKeys, long: { httpOnly: true, overwrite: true, signed: true, sameSite: 'lax' } },
    jwks: { keys: [getSigningKey()] },
    ttl: {
      AccessToken: (ctx) => (findSession(ctx.req.headers).values.accountTokenMinutes ?? 60) * 60,
      AuthorizationCode: 60,
      IdToken: 3600,
      Interaction: 3600,
      Grant: 2_592_000,
      RefreshToken: 2_592_000,
      Session: 1_209_600,
    },
    routes: {
      authorization: '/authentication/oauth/authorize',
      token: '/authentication/oauth/token',
      jwks: '/authentication/.well-known/jwks.json',
      end_session: '/authentication/logout',
    },
    features: {
      devInteractions: { enabled: false },
      pushedAuthorizationRequests: { enabled: false },
      userinfo: { enabled: false },
      rpInitiatedLogout: {
        enabled: true,
        // Signs out without a confirmation, because the app sends only one request and shows no page.
        logoutSource: async (ctx) => {
          ctx.body = messagePage('Signed out', 'See you soon.');
        },
      },
    },
    renderError: async (ctx, { error, error_description }) => {
      ctx.type = 'html';
      ctx.body = messagePage('That did not work', error_description ?? error);
    },
  };
  const provider = new Provider(address, configuration);
  provider.use(async (ctx, next) => {
    await next();
    const { IdTokenHint } = ctx.oidc?.entities ?? {};
    if (ctx.oidc?.route === 'end_session' && IdTokenHint) {
      const session = await provider.Session.findByUid(String(IdTokenHint.payload.sid));
      await session?.destroy();
    }

    const target = ctx.response.get('location');
    if (!target.startsWith(redirectUri) || ctx.get('sec-fetch-dest') !== 'iframe') return;
    ctx.remove('location');
    ctx.status = 200;
    ctx.type = 'html';
    ctx.body = signedInPage(target, ctx.get('accept-language'));
  });
  return provider;
}
