import type { FieldDetails } from './fieldHints.types';

/**
 * Puts the error, or else "required", into the hint, since Android's screen reader has no other place for them; and the
 * field's name, since the reader leaves that out once there is a text.
 */
export const getFieldHints = ({ error, name, required, value }: FieldDetails): object => ({
  accessibilityHint: [value && name, error || required].filter(Boolean).join('. ') || undefined,
});
