import type { FieldFacts } from './fieldHints.types';

/** Read out after the field's name: Android's screen reader knows no faulty or required fields. */
export const getFieldHints = ({ error, required }: FieldFacts): object => ({
  accessibilityHint: [required, error].filter(Boolean).join('. ') || undefined,
});
