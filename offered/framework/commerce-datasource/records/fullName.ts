type Name = string | null | undefined;

export const fullName = (firstName: Name, lastName: Name): string =>
  [firstName, lastName].filter(Boolean).join(' ').trim();
