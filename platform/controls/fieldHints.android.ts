import type { FieldDetails } from './fieldHints.types';

/**
 * Puts the error, or else "required", into the hint, since TalkBack has no other place for them; and the field's name,
 * which TalkBack leaves out once the field has a text.
 */
export const getFieldHints = ({ error, name, required, value }: FieldDetails): object => ({
  accessibilityHint: [value && name, error || required].filter(Boolean).join('. ') || undefined,
});
