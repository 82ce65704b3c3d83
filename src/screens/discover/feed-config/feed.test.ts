import { storeAnswer } from '@framework/engagement/blocks/interactive/storedAnswers';
import { feedHandlers } from '@framework/engagement/feedHandlers';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { REGION } from '@/core/enums/regions';
import { findLanguage } from '@/core/locale/fetchLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { updateTranslations } from '@/i18n/i18n';
import './feed';

test('opened stories and followed links are reported with their post', () => {
  recordedCalls.length = 0;
  feedHandlers.reportStory({ id: '42', name: 'Linen', tag: 't' });
  feedHandlers.reportLink({ id: '42', name: 'Linen' }, '/shop');
  const event = { post_id: '42', post_title: 'Linen' };
  const screen = 'discover/42';
  expect(recordedCalls.map(({ args, call }) => [call, ...args])).toEqual([
    ['screen_view', { screen_name: screen, screen_class: screen, ...event, event_id: 't' }],
    ['for_you_deeplink', { url: '/shop', ...event, event_id: null }],
  ]);
});

test('shows the editors’ content in English if the phone has another language', () => {
  Object.assign(navigator, { languages: ['fr-FR'] });
  updateTranslations({ language: findLanguage(REGION.JP) });
  expect(feedHandlers.getLanguage()).toBe('en');
});

test('does not overwrite the app’s stored values with answers from the feed', async () => {
  await setStorageValue(AsyncStorageKeys.UserEmail, 'june@a.test');
  await storeAnswer(AsyncStorageKeys.UserEmail, 'yes');
  expect(await getStorageValue(AsyncStorageKeys.UserEmail)).toBe('june@a.test');
});
