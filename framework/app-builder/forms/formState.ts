import type { ResolverContext } from '../dql/resolve/ResolverContext';
import type { ScopeWithPath } from '../dql/tokens';

/** The data with which an input registers its field in the form. */
export type FieldRegistration = {
  readonly name: string;
  /** The value of the field initially and after a reset. */
  readonly defaultValue: unknown;
  /** The paths of all values that the field's validation rules read. */
  readonly subscriptionRoots: readonly ScopeWithPath[];
  /** Returns the validation error, if there is one. */
  validate(context: ResolverContext): string | undefined;
};

type ByField<T> = Readonly<Record<string, T>>;

export type FormState = {
  readonly values: ByField<unknown>;
  readonly errors: ByField<string | undefined>;
  /** Whether the shopper has changed the field. */
  readonly touched: ByField<boolean>;
  /** Whether the field has had the focus. */
  readonly visited: ByField<boolean>;
  readonly focusedInput: string | undefined;
  readonly isSubmitting: boolean;
  readonly isValid: boolean;
  /** The fields that are currently on the page. The value of a field is kept when the field is removed. */
  readonly registeredFields: ByField<FieldRegistration>;
  /** The outcome of the last submission: either a result or an error. */
  readonly result: unknown;
  readonly error: unknown;
};

/** All keys are set, because an expression fails on a missing key. */
export const defaultFormState: FormState = {
  values: {},
  errors: {},
  touched: {},
  visited: {},
  focusedInput: undefined,
  isSubmitting: false,
  isValid: false,
  registeredFields: {},
  result: undefined,
  error: undefined,
};
