import { SerializableText } from '@framework/app-builder/components/primitives/SerializableText';
import { bind } from '@framework/app-builder/testing/bind';
import { screen } from '@testing-library/react-native';
import { renderPage } from '../domains/testing';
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
