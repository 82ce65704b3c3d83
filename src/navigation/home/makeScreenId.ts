import { isPathValue } from '@/navigation/linking/queryData';

type GetId = (route: { params?: object }) => string;

const made = new Map<string, GetId>();

/** Tells a stack's screens apart by a parameter, or makes the screen one of a kind. The same function every time. */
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
