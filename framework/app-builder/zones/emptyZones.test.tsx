import { SerializableText } from '../components/primitives/SerializableText';
import { renderPage } from '../integrations/testing/renderPage';
import { getVisibleTexts } from '../integrations/testing/responses';
import { findComponent } from '../loader/componentTable';
import type { SerializableRepeater } from '../repeaters/SerializableRepeater';
import { bind } from '../testing/bind';

test.each([
  ['AccountAddressesZone', {}, 'idle', '{{ $(AccountZone).addresses.length }}', '0'],
  ['AccountOrdersZone', {}, 'idle', '{{ $(AccountZone).orders.length }}', '0'],
  ['AccountPaymentMethodsZone', { instanceId: 'gone' }, 'failure', '{{ $(AccountZone).status }}', 'failure'],
  [
    'ContentModelZone',
    { layoutDataSource: { id: { value: 'hero' } } },
    'loading',
    '{{ $(ContentModelZone).slotId }}',
    'hero',
  ],
  ['ContentModelZoneV2V22', {}, 'loading', 'a{{ $(EnhancedContentModelZone).id }}', 'a'],
  [
    'ProductGroupsZone',
    { productGroupDataSource: { id: { value: 'mens' } } },
    'loading',
    '{{ $this.categoryId }}',
    'mens',
  ],
  ['ProductListZone', {}, 'loading', '{{ $(ProductListZone).loading }}', 'true'],
  ['ReviewsZone', {}, 'idle', '{{ $(ReviewsZone).reviews.length }}', '0'],
  ['ReviewsZoneV2V22', { reviewListId: 'boot' }, 'success', '{{ $(EnhancedReviewZone).id }}', 'boot'],
])(
  'the data of a %s never arrives, so it shows only its children for one state',
  async (type, props, slot, text, expected) => {
    jest.spyOn(console, 'warn').mockImplementation();
    const Zone = findComponent(type) as never as typeof SerializableRepeater;
    await renderPage(
      'account',
      { shop: {} },
      <Zone {...props}>
        {['idle', 'loading', 'success', 'failure'].map((state) => (
          <SerializableText key={state} slot={state} text={state === slot ? bind(text) : state} />
        ))}
      </Zone>,
    );
    expect(getVisibleTexts()).toEqual([expected]);
  },
);
