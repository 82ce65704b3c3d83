import type { FieldDetails } from './fieldHints.types';

/**
 * Returns a hint with the error or "Required", which TalkBack can't announce otherwise. Once the field has a value, the
 * hint also contains the field's name, because TalkBack then omits the label.
 */
export const getFieldHints = ({ error, name, required, value }: FieldDetails): object => ({
  accessibilityHint: [value && name, error || required].filter(Boolean).join('. ') || undefined,
});
