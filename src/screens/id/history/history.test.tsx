import { screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';

test.each([
  ['Ember', 'IconDetail', {}],
  ['Bring a Friend', 'CorlaWebView', { type: 'locations' }],
  ['The Size Guide, in Person', 'ExternalWebView', { uri: 'https://www.corla.test/pages/size-guide' }],
])('an activity opens its own screen: %s', async (title, screenName, params) => {
  const { getRoute } = await openScreen('/loyalty?idTab=history', 'june');
  for (let page = 1; !screen.queryByRole('button', { name: `${title} Activity` }); page += 1) {
    await pressButton('Show More');
    // Compares only the counts. Printing the entries of a failed comparison would take half a minute.
    await waitFor(() =>
      expect(screen.getAllByRole('button', { name: /Activity$/ }).length).toBe((page + 1) * 10),
    );
  }
  await pressButton(`${title} Activity`);
  await waitFor(() =>
    expect(getRoute()).toMatchObject({ name: expect.stringContaining(screenName), params }),
  );
});
