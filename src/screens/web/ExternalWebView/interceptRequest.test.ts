import { matchPath } from '@/navigation/linking/matchPath';
import { getLeafRoute } from '@/navigation/linking/navigatorState';
import { patternTree } from '@/navigation/linking/patterns';
import { interceptRequest } from './interceptRequest';

test.each([
  ['/collections/new/products/linen-shirt?size=M', { id: 'linen-shirt' }],
  ['/products/%E9%9D%B4', { id: '靴' }],
  ['/collections/%E0%A4%A', { categoryId: '%E0%A4%A' }],
  ['/collections/', undefined],
  ['/share?address=https://corla.test/products/linen-shirt', undefined],
])('a link to "%s" on a web page opens the screen of %j', (place, params) => {
  let opened: object | undefined;
  const push = (path: string) => {
    opened = getLeafRoute(matchPath(path, patternTree))?.params;
  };
  expect(interceptRequest(`https://corla.test${place}`, push)).toBe(params === undefined);
  expect(opened).toEqual(params);
});
