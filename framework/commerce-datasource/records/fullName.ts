type Part = string | null | undefined;

export const fullName = (firstName: Part, lastName: Part): string =>
  [firstName, lastName].filter(Boolean).join(' ').trim();
