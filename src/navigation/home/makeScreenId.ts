type GetId = (route: { params?: object }) => string;

const made = new Map<string, GetId>();

const isIdPart = (value: unknown): boolean => ['string', 'number', 'boolean'].includes(typeof value);

/** Tells a stack's screens apart by a parameter, or makes the screen one of a kind. The same function every time. */
export function makeScreenId(routeName: string, paramName?: string): GetId {
  const key = `${routeName}_${paramName ?? '__static'}`;
  const known = made.get(key);
  if (known) return known;
  const getId: GetId = ({ params }) => {
    const value: unknown = params && paramName !== undefined ? Reflect.get(params, paramName) : undefined;
    return isIdPart(value) ? `${routeName}_${value}` : routeName;
  };
  made.set(key, getId);
  return getId;
}
