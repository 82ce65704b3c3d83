import { act, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';
import { noteReturn } from './returns';

test.each([
  ['account/address-book', 'Add A New Address'],
  ['id/exclusiveContent', 'How a Clog Is Carved'],
  ['id/offer/20101', 'Spring Preview'],
])('what could not be read at %s is read again when the shopper returns', async (path, text) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  for (const service of ['customerAccount', 'vosk']) await services.order({ service, status: 500 });
  sendLink(`corla://${path}`);
  await screen.findByText('Oops');
  await services.reset();
  act(noteReturn);
  await screen.findByText(text);
});
