import type { FieldFacts } from './fieldHints.types';

/**
 * Puts errors and "required" into the hint after the field's name, since Android's screen reader has no other place for
 * them.
 */
export const getFieldHints = ({ error, required }: FieldFacts): object => ({
  accessibilityHint: [required, error].filter(Boolean).join('. ') || undefined,
});
