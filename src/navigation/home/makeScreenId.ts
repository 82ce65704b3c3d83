import { isPathValue } from '@/navigation/linking/queryData';

type GetId = (route: { params?: object }) => string;

const made = new Map<string, GetId>();

/**
 * Creates a route's `getId`: screens with different values of the parameter are different screens, and without a
 * parameter there is only one. Calls with the same arguments return the same function.
 */
export function makeScreenId(routeName: string, paramName?: string): GetId {
  const key = `${routeName}_${paramName ?? '__static'}`;
  const known = made.get(key);
  if (known) return known;
  const getId: GetId = ({ params }) => {
    const value: unknown = params && paramName !== undefined ? Reflect.get(params, paramName) : undefined;
    return isPathValue(value) ? `${routeName}_${value}` : routeName;
  };
  made.set(key, getId);
  return getId;
}
