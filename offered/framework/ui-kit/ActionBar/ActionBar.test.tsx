import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { ActionBar } from './ActionBar';

test.each([
  [undefined, 15],
  [0, 15],
  [5, 5],
])(
  'with `separatorWidth` %p, a gap of %d follows every child except the last, even if the last one is empty',
  async (separatorWidth, width) => {
    await render(
      <ActionBar separatorWidth={separatorWidth}>
        <View style={{ height: 40 }} />
        <View style={{ flex: 2 }} />
        {null}
      </ActionBar>,
    );
    const gap = { props: { style: { width } } };
    expect(screen.toJSON()).toMatchObject({
      children: [
        { props: { style: [{ flex: 1 }, { height: 40 }] } },
        gap,
        { props: { style: [{ flex: 1 }, { flex: 2 }] } },
        gap,
      ],
    });
  },
);
