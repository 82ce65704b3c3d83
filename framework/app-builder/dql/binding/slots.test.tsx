import { Fragment } from 'react';
import { getChildrenWithLoadingState } from './slots';

/** A page's component, with its slot in its description (`object`), or a child written in JSX, with a `slot` prop. */
const Child = (_: { object?: unknown; slot?: string }) => null;
const children = [
  <Child key="loading" object={{ props: { slot: 'loading' } }} />,
  <Child key="success" slot="success" />,
  <Child key="none" object={{ props: {} }} />,
  <Fragment key="group">
    <Child slot="success" />
  </Fragment>,
  'text',
  null,
];

const getName = ({ key }: { key: unknown }) => String(key).slice(2);

test.each([
  ['loading', ['loading']],
  ['success', ['success']],
  ['loading-more', ['success']],
  ['failure', []],
  [undefined, ['none', 'group']],
])('in the state %s, the children %j are shown', (status, expected) => {
  expect(getChildrenWithLoadingState(children, status).map(getName)).toEqual(expected);
});
