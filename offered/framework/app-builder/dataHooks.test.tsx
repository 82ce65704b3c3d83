import { ExpressionDataProvider } from '@framework/app-builder/dql/binding/context';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useData, useDQLContext, useProductDetail } from './dataHooks';
import { useDQL } from './useDQL';

test('hooks read the values published by their ancestors', () => {
  const ann = { name: 'Ann' };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ExpressionDataProvider tags={['ProductZone', 'success']} value={ann}>
      {children}
    </ExpressionDataProvider>
  );
  const read = () => [
    useData(),
    useDQLContext(),
    useDQL('{{'),
    useProductDetail(),
    useProductDetail({ index: 1 }),
  ];
  const { result } = renderHook(read, { wrapper });
  expect(result.current).toEqual([ann, { ok: ann }, { failure: expect.any(String) }, ann, undefined]);
});
