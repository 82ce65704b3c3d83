import * as kit from '@offered/framework/ui-kit';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ignoreNullProps } from './ignoreNullProps';

const { Probe } = ignoreNullProps({ Probe: (props: object) => <Text>{JSON.stringify(props)}</Text> });

/** Props as set by a published page. */
const layout = JSON.parse(`{
  "accordionProps": { "arrowRange": null, "iconFormat": "arrow", "state": "open" },
  "items": [{ "id": "color", "title": "Color", "values": [{ "title": "Red", "value": "red" }] },
             { "id": "care", "title": "Care", "values": null }],
  "selectedItems": null,
  "singleFilterIds": null
}`);

test('a filter list renders a prop that a page sets to `null` as if it were missing', async () => {
  await render(<kit.FilterList {...layout} />);
  expect(screen.getByRole('checkbox', { name: 'Red' })).not.toBeChecked();
});

test('drops `null` props and nested `null` props, but leaves `null` in data', async () => {
  const nullableProps = {
    buttonsProps: [{ color: null, title: 'Buy' }],
    count: 0,
    items: [{ color: null }, null],
  };
  await render(<Probe {...nullableProps} {...{ stepperProps: { count: null }, title: null }} />);
  expect(JSON.parse(screen.getByText(/Buy/).props.children)).toEqual({
    ...nullableProps,
    buttonsProps: [{ title: 'Buy' }],
    stepperProps: {},
  });
});
