import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorBoundaryComponent } from './ErrorBoundaryComponent';

const Part = ({ text }: { slot?: string; text: string }) => <Text>{text}</Text>;

function Broken(): never {
  throw new Error('broken');
}

const Reason = ({ error }: { error: unknown }) => <Text>{String(error)}</Text>;

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('shows the "error" slot instead of a broken part until there are new children', () => {
  const createUi = (isBroken: boolean) => (
    <>
      <Part text="beside" />
      <ErrorBoundaryComponent>
        {isBroken ? <Broken /> : <Part text="whole" />}
        <Part slot="error" text="instead" />
        <Part slot="loading" text="never" />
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

test('a component that replaces a broken part gets the error', () => {
  render(
    <ErrorBoundary fallback={Reason}>
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.getByText('Error: broken')).toBeTruthy();
});
