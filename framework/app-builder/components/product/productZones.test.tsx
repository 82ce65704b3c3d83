import { withSource } from '@framework/app-builder/integrations/testing/renderPage';
import { getVisibleTexts, waitForResponses } from '@framework/app-builder/integrations/testing/responses';
import { bind } from '@framework/app-builder/testing/bind';
import { CategoryZone } from '@framework/app-builder/zones/categoryZones';
import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SerializableText } from '../primitives/SerializableText';
import { ProductZone } from './ProductZone';

const BoundText = ({ text }: { slot?: string; text: string }) => <SerializableText text={bind(text)} />;

const selectSource = (value?: string) => ({ selectedSource: 'shop', id: { value } });

const renderStates = (failureTag: string, successTag: string): ReactNode => [
  <BoundText key="loading" slot="loading" text="loading" />,
  <BoundText key="success" slot="success" text={`{{ $(${successTag}).title }}`} />,
  <BoundText key="failure" slot="failure" text={`{{ $(${failureTag}).message }}`} />,
];

const product = (id: string, source?: object) =>
  withSource(
    source,
    <ProductZone commerceDataSource={selectSource(id)}>
      {renderStates('ProductZone', 'ProductZone')}
    </ProductZone>,
  );
const category = (id: string, source?: object) =>
  withSource(
    source,
    <CategoryZone commerceDataSource={selectSource(id)}>
      {renderStates('CategoryZone', 'CategoryZoneClassic')}
    </CategoryZone>,
  );

describe.each([
  {
    name: 'product',
    operation: 'fetchProduct',
    createUi: product,
    expectedError: 'offline',
    expectedTexts: [],
  },
  {
    name: 'category',
    operation: 'fetchCategory',
    createUi: category,
    expectedError: 'RangeError: offline',
    expectedTexts: ['loading'],
  },
])('the $name zone', ({ createUi, operation, expectedError, expectedTexts }) => {
  const start = async () => {
    const calls: { request: unknown; respond(title: string): void; refuse(error: Error): void }[] = [];
    const source = {
      [operation]: (request: unknown) =>
        new Promise((resolve, refuse) =>
          calls.push({ request, respond: (title) => resolve({ title }), refuse }),
        ),
    };
    const { rerender } = await render(createUi('old', source));
    return { calls, change: (id: string) => rerender(createUi(id, source)) };
  };

  test('sends one request for each id, and never shows a late response for an older id', async () => {
    const { calls, change } = await start();
    expect(screen.getByText('loading')).toBeOnTheScreen();
    await change('new');
    calls[1]?.respond('New');
    await waitForResponses();
    calls[0]?.respond('Old');
    await waitForResponses();
    expect(screen.getByText('New')).toBeOnTheScreen();
    await change('newest');
    expect(screen.queryByText('New')).toBeNull();
    expect(calls).toHaveLength(3);
    expect(JSON.stringify(calls.map(({ request }) => request))).toMatch(/old.*new.*newest/);
  });

  test('shows the error of a failed request, and sends another request for another id', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    const { calls, change } = await start();
    calls[0]?.refuse(new RangeError('offline'));
    await waitForResponses();
    expect(screen.getByText(expectedError)).toBeOnTheScreen();
    await change('new');
    calls[1]?.respond('New');
    await waitForResponses();
    expect(screen.getByText('New')).toBeOnTheScreen();
  });

  test('shows no data and no error if the page lacks its source', async () => {
    await render(createUi('old'));
    await waitForResponses();
    expect(getVisibleTexts()).toEqual(expectedTexts);
  });
});
