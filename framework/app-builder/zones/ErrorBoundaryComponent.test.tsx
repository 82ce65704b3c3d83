import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundaryComponent } from './ErrorBoundaryComponent';

const Child = ({ text }: { slot?: string; text: string }) => <Text>{text}</Text>;

function Broken(): never {
  throw new Error('broken');
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('shows the "error" slot instead of a broken component until there are new children', () => {
  const createUi = (isBroken: boolean) => (
    <>
      <Child text="beside" />
      <ErrorBoundaryComponent>
        {isBroken ? <Broken /> : <Child text="whole" />}
        <Child slot="error" text="instead" />
        <Child slot="loading" text="never" />
      </ErrorBoundaryComponent>
    </>
  );
  const getTexts = () => screen.getAllByText(/./).map(({ props }) => props.children);
  const { rerender } = render(createUi(true));
  expect(getTexts()).toEqual(['beside', 'instead']);
  rerender(createUi(false));
  expect(getTexts()).toEqual(['beside', 'whole']);
  rerender(createUi(true));
  expect(getTexts()).toEqual(['beside', 'instead']);
});
