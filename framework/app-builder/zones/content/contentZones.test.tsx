import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { renderPage } from '@framework/app-builder/integrations/testing/renderPage';
import { bind } from '@framework/app-builder/testing/bind';
import { screen } from '@testing-library/react-native';
import { ContentModelZone } from './ContentModelZone';
import { ContentModelZoneV2 } from './ContentModelZoneV2';

const loading = <SerializableText slot="loading" text="loading" />;

test('a zone shows the content that the shop’s editors wrote for it', async () => {
  const fetchContentModelInstance = jest.fn(async (id: string) => ({ headline: `News of ${id}` }));
  const zone = (contentEntryId?: string) => (
    <ContentModelZoneV2 contentEntryId={contentEntryId}>
      {loading}
      <SerializableText
        slot="success"
        text={bind('{{ $(EnhancedContentModelZone).selectedContent.value.headline }}')}
      />
    </ContentModelZoneV2>
  );
  const instances = { editors: { fetchContentModelInstance } };
  await renderPage('content', instances, zone('spring'));
  expect(screen.getByText('News of spring')).toBeOnTheScreen();
  await renderPage('content', instances, zone());
  expect(screen.getByText('loading')).toBeOnTheScreen();
  expect(fetchContentModelInstance).toHaveBeenCalledTimes(1);
});

test('the older zone keeps loading, and provides its id to its children', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const zone = (value?: string) => (
    <ContentModelZone layoutDataSource={{ id: { value } }}>
      <SerializableText slot="loading" text={bind('Waiting for {{ $(ContentModelZone).slotId }}')} />
    </ContentModelZone>
  );
  await renderPage('content', {}, zone('hero'));
  expect(screen.getByText('Waiting for hero')).toBeOnTheScreen();
  expect(warn).not.toHaveBeenCalled();
  await renderPage('content', {}, zone());
  expect(warn).toHaveBeenCalledWith('Attempted to query BaseContentModelZone without an id');
});
