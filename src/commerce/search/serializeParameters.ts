type Value = string | number | boolean | Readonly<Record<string, string>> | null | undefined;

export type Parameters = Readonly<Record<string, Value>>;

/** Percent signs for everything that an address may not hold, the marks that are left alone otherwise included. */
const encode = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`);

/** A record is written as "name[member]=value"; what is absent is left out. */
export const serializeParameters = (parameters: Parameters): string =>
  Object.entries(parameters)
    .flatMap(([name, value]): [string, unknown][] =>
      typeof value === 'object' && value
        ? Object.entries(value).map(([member, text]) => [`${name}[${member}]`, text])
        : [[name, value]],
    )
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encode(name)}=${encode(String(value))}`)
    .join('&');
