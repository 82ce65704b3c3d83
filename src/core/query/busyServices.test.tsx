import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';

test.each([
  ['/shop/pindex/new-arrivals', 'storefront', 'query productIndex', 'Filter & Sort'],
  ['/drawingsLaunched/402', 'vosk', 'query drawing(', 'Halden Runner Last Light'],
])(
  'a page that finds its service busy asks again by itself, but not at once: %s',
  async (path, service, match, text) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { services, settle } = await openScreen('/account/details', 'theo');
    await services.order({ service, match, status: 503, body: {} });
    await sendLink(`corla:/${path}`);
    await settle(3000);
    const reads = (await services.received()).filter(({ body }) => body.includes(match));
    expect(reads.length).toBeLessThanOrEqual(2);
    await services.reset();
    await screen.findByText(text, {}, { timeout: 15_000 });
  },
);
