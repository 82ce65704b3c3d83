import { Posts } from '@framework/engagement/feeds/Posts';
import type { ContentRecord } from '@framework/engagement/records';
import type { EngagementContextValue } from '@framework/engagement/render/contexts';
import { plausibleService } from '@framework/engagement/service/PlausibleService';
import { TarvikService } from '@framework/engagement/service/TarvikService';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { registerCustomBlocks } from './registerCustomBlocks';
import { useAnalyticsEvent } from './useAnalyticsEvent';

function Stamp({ dynamicData, handleAction, label }: ContentRecord & EngagementContextValue) {
  const { trackEvent } = useAnalyticsEvent();
  const press = () => {
    trackEvent({ clickType: 'stamp', postId: 'none' });
    handleAction?.({ type: 'deep-link', value: '/sale' });
  };
  return <Text onPress={press}>{`${label} for ${dynamicData?.firstName}`}</Text>;
}

test('a custom block of the app receives the shopper’s data, opens links, and reports clicks with its post', async () => {
  const trackClickEvent = jest.spyOn(plausibleService, 'trackClickEvent').mockImplementation();
  jest.spyOn(plausibleService, 'trackDeepLinkEvent').mockImplementation();
  registerCustomBlocks({ Stamp });
  TarvikService.addDynamicData({ firstName: 'June' });
  const handleDeeplink = jest.fn();
  const stamp = { private_type: 'Stamp', label: 'A stamp' };
  const content = { private_blocks: [{ private_type: 'Card', private_blocks: [stamp] }] };
  await render(<Posts handleDeeplink={handleDeeplink} id="51" content={content} name="Post 51" />);
  await fireEvent.press(screen.getByText('A stamp for June'));
  expect(handleDeeplink).toHaveBeenCalledWith('/sale');
  const click = { clickType: 'stamp', postId: '51', postTitle: 'Post 51' };
  expect(trackClickEvent.mock.calls).toEqual([[expect.objectContaining(click)]]);
});
