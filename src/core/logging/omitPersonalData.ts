import { isRecord } from './breadcrumbs';

/** Members that say who somebody is, or how to reach them. */
const PERSONAL = /email(?:address)?$|^(?:first|last|display)name$|^phone|^birthdate$/i;

/** A copy of what was sent or answered, for reports: these tell of the fault, not of the customer. */
export function omitPersonalData(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(omitPersonalData);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, member]) =>
      PERSONAL.test(name) ? [] : [[name, omitPersonalData(member)]],
    ),
  );
}
