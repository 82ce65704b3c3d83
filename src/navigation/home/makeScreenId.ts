import { isPathValue } from '@/navigation/linking/queryData';

type GetId = (route: { params?: object }) => string;

const cache = new Map<string, GetId>();

/**
 * Creates a route's `getId`, so that a screen is open only once per value of the parameter, or only once at all without
 * `paramName`. Calls with the same arguments return the same function.
 */
export function makeScreenId(routeName: string, paramName?: string): GetId {
  const key = `${routeName}_${paramName ?? '__static'}`;
  const cached = cache.get(key);
  if (cached) return cached;
  const getId: GetId = ({ params }) => {
    const value: unknown = params && paramName !== undefined ? Reflect.get(params, paramName) : undefined;
    return isPathValue(value) ? `${routeName}_${value}` : routeName;
  };
  cache.set(key, getId);
  return getId;
}
