import { screen, waitFor } from '@testing-library/react-native';
import { openScreen, press, pressButton } from '@tests/harness/openScreen';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { storeCompletedStep } from '@/screens/start/onboarding/completedSteps';

const waitForTab = (name: string) => waitFor(() => expect(screen.getByRole('tab', { name })).toBeSelected());

test('a link to a tab opens it, also after another tab was selected', async () => {
  await openScreen('/loyalty?idTab=settings', 'june');
  await waitForTab('Settings');
  await press('History');
  await waitForTab('History');
  openDeepLink('corla://app/settings');
  await waitForTab('Settings');
  openDeepLink('corla://app/nibbet/punchCard');
  await waitForTab('Loyalty');
});

test('after the quiz, the first visit opens the introduction to the loyalty program', async () => {
  await storeCompletedStep('quiz');
  const { getRoute } = await openScreen('/loyalty', 'june');
  await waitFor(() => expect(getRoute()?.name).toBe('ModalHost'));
  expect(await getStorageValue(AsyncStorageKeys.LoyaltyFTUE)).toBe('accepted');
});

test('a list that failed to load shows "Retry", which loads it again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/loyalty', 'june');
  await pressButton('Tier Exclusives');
  await services.intercept({ service: 'vosk', match: 'EXPIRED', status: 500, times: 1 });
  await press('Expired');
  await press('Retry');
  await screen.findByText('Rain Ready');
});

test('"Order History" filters the list only until the member leaves it, but their own filter stays', async () => {
  await openScreen('/loyalty', 'june');
  await pressButton('Order History');
  await screen.findByText('Filter (1)');
  await press('Loyalty');
  await press('History');
  await screen.findByText('Filter');
  for (const name of ['Filter', 'Moments', 'Tier', 'Apply']) await pressButton(name);
  await screen.findByText('Filter (2)');
  await press('Settings');
  await pressButton('Orders');
  await screen.findByText('Filter (1)');
  await press('Loyalty');
  await press('History');
  await screen.findByText('Filter (2)');
});

test('an empty history says that there are no orders, or nothing of the selected type', async () => {
  const { services } = await openScreen('/discover', 'june');
  const activities = { edges: [], pageInfo: { endCursor: null, hasNextPage: false } };
  await services.intercept({
    service: 'vosk',
    match: 'query activities',
    status: 200,
    body: { data: { activities } },
  });
  openDeepLink('corla://loyalty?idTab=history');
  await screen.findByText('You have no orders');
  for (const name of ['Filter', 'Moments', 'Apply']) {
    await pressButton(name);
  }
  await screen.findByText('Nothing of this kind in your history yet');
});
