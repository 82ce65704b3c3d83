import { localSettings } from '@config/local';
import { EngagementService } from '@framework/engagement/service/EngagementService';
import { connectServices } from '@services/testing/connectServices';
import { postsByFeedType } from './magazine/magazine';

const services = connectServices();

const { ENGAGEMENT_APP_ID, ENGAGEMENT_FEEDS_APP_ID: appId = '' } = localSettings(0);
const feeds = () => `${services.getUrl('engagement')}/engagement-general/v1`;

const createClient = () => new EngagementService({ appId, baseURL: feeds() });

type Values = Readonly<Record<string, string | readonly string[]>>;

/** Reads a feed as the app does. */
async function readFeed(tags: string | readonly string[], shopper: Values = {}, feedType = 1) {
  const attributes = Object.entries(shopper).map(([key, value]) =>
    typeof value === 'string' ? { key, value } : { key, value: value.join(), type: 'valuearray' },
  );
  return createClient().fetchPosts({ attributes: JSON.stringify(attributes), tags }, feedType);
}

const getIds = (posts: Awaited<ReturnType<typeof readFeed>>) => posts.map(({ id }) => id);

test('the listed fonts can be registered: each link returns a font file as Base64 text', async () => {
  const response = await services.fetch(
    `${services.getUrl('engagement')}/tarvik/v1/properties/${ENGAGEMENT_APP_ID}/fonts`,
  );
  const fonts: { name: string; link: string; stylesheet: string }[] = await response.json();
  expect(fonts).toEqual([
    { name: expect.any(String), link: expect.any(String), stylesheet: expect.any(String), format: 'ttf' },
  ]);
  for (const { link } of fonts) {
    const data = Buffer.from(await (await services.fetch(link)).text(), 'base64');
    expect(data.readUInt32BE(0)).toBe(0x00010000);
  }
});

test.each<[string, Values, string[], string[]]>([
  ['a guest', {}, ['hello-guest'], ['hello-member', 'evening-jp', 'mini-me']],
  ['a member', { 'Login Status': 'Logged In' }, ['hello-member', 'your-goals'], ['hello-guest']],
  ['a shopper in Japan', { customerRegion: 'JP' }, ['evening-jp'], ['evening-ww', 'evening-gb']],
  ['a parent', { corlaClothingLine: ['menswear', 'kidswear'] }, ['mini-me'], []],
])('%s sees only the posts meant for them', async (_who, shopper, visibleIds, hiddenIds) => {
  const ids = getIds(await readFeed('discover', shopper));
  expect(ids).toEqual(expect.arrayContaining(visibleIds));
  expect(ids.filter((id) => hiddenIds.includes(id))).toEqual([]);
});

test('a feed contains only posts with the requested tags, and lists only the tags that are subjects', async () => {
  const client = createClient();
  const url = `/App/${appId}/fetchContentWithMessageType/${await client.getProfileId()}/1`;
  const { data } = await client.client.post<{ tags: { id: string }[] }>(url, { tags: 'discover' });
  expect(data.tags.map(({ id }) => id)).toEqual(['new', 'stories', 'looks', 'events', 'care']);
  const looks = await readFeed('looks');
  expect(looks.length).toBeGreaterThan(2);
  expect(looks.filter(({ tags }) => !tags?.includes('looks'))).toEqual([]);
  expect(getIds(await readFeed(['in-store', 'in-store_canal-yard']))).toEqual([
    'inside-welcome',
    'inside-card',
    'inside-canal-yard',
  ]);
});

test("a feed keeps the editors' order, with pinned posts at its ends", async () => {
  const ids = getIds(await readFeed('discover'));
  const editorsPosts = postsByFeedType[1]?.filter(({ id }) => ids.includes(id)) ?? [];
  const sorted = ['top', undefined, 'bottom'].flatMap((position) =>
    editorsPosts.filter(({ pin }) => pin === position),
  );
  expect(ids).toEqual(sorted.map(({ id }) => id));
  const [first, second] = getIds(await readFeed('visible', {}, 2));
  expect([first, second]).toEqual(['linen-first-warm-day', 'wadden-in-motion']);
});

test("posts are in the shopper's language, in a feed or fetched by id", async () => {
  const posts = await readFeed('visible', { language: 'ja' }, 2);
  expect(posts[0]?.name).toBe('最初の暖かい日から、リネン');
  expect(JSON.stringify(posts)).not.toContain('Read the story');
  const fetchPath = async (path: string, language: string) =>
    (
      await services.fetch(`${feeds()}/App/${appId}/${path}`, { headers: { 'accept-language': language } })
    ).json();
  expect(await fetchPath('fetchPost/give-it-a-year', 'ja-JP')).toMatchObject({ title: '一年、はいてみる' });
  expect(await fetchPath('fetchPostByCustomIdentifier/give-it-a-year', 'en-GB')).toMatchObject([
    { title: 'Give it a year' },
  ]);
});

test("the attributes of a shopper are stored, and select the shopper's posts", async () => {
  const client = createClient();
  const profileId = await client.getProfileId();
  expect(await client.setProfileAttributes([{ key: 'customerRegion', value: 'GB' }])).toBe(true);
  const storedProfile = await fetch(`${feeds()}/Profiles/${profileId}`);
  expect(await storedProfile.json()).toMatchObject({ attributes: { customerRegion: ['GB'] } });
  expect(getIds(await readFeed('discover'))).toContain('evening-gb');
});

test("a product in a post has its name in the shopper's language and its price in their store's currency", async () => {
  const posts = await readFeed('looks', { Country: 'US', customerRegion: 'JP', language: 'ja' });
  const [, url = ''] = /"baseUrl":"([^"]*)"/.exec(JSON.stringify(posts)) ?? [];
  const product = await (await services.fetch(`${url}/heath-cardigan-graphite`)).json();
  expect(product).toMatchObject({
    name: 'Heath カーディガン',
    price: { formattedValue: expect.stringContaining('￥') },
  });
});
