import * as kit from '@framework/ui-kit';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { takeNulls } from './takeNulls';

const { Probe } = takeNulls({ Probe: (props: object) => <Text>{JSON.stringify(props)}</Text> });

/** As a page's layout has them. */
const layout = JSON.parse(`{
  "accordionProps": { "arrowRange": null, "iconFormat": "arrow", "state": "open" },
  "items": [{ "id": "color", "title": "Color", "values": [{ "title": "Red", "value": "red" }] },
             { "id": "care", "title": "Care", "values": null }],
  "selectedItems": null,
  "singleFilterIds": null
}`);

test('a page that says `null` gets what is drawn without the property', async () => {
  await render(<kit.FilterList {...layout} />);
  expect(screen.getByRole('checkbox', { name: 'Red' })).not.toBeChecked();
});

test('what is `null` is left out, also for the parts of a component, and nowhere in its data', async () => {
  const given = { buttonsProps: [{ color: null, title: 'Buy' }], count: 0, items: [{ color: null }, null] };
  await render(<Probe {...given} {...{ stepperProps: { count: null }, title: null }} />);
  expect(JSON.parse(screen.getByText(/Buy/).props.children)).toEqual({
    ...given,
    buttonsProps: [{ title: 'Buy' }],
    stepperProps: {},
  });
});
