import type { ResolverContext } from '../dql/resolve/ResolverContext';
import type { ScopeWithPath } from '../dql/tokens';

/** The data with which an input registers its field in the form. */
export type FieldRegistration = {
  readonly name: string;
  /** The value of the field at first, and after a reset. */
  readonly defaultValue: unknown;
  /** All values that the rules of the field read. */
  readonly subscriptionRoots: readonly ScopeWithPath[];
  /** Tells what is wrong with the field, if anything is. */
  validate(context: ResolverContext): string | undefined;
};

type ByField<T> = Readonly<Record<string, T>>;

export type FormState = {
  readonly values: ByField<unknown>;
  readonly errors: ByField<string | undefined>;
  /** Whether the field counts as changed by the shopper. */
  readonly touched: ByField<boolean>;
  /** Whether the field has had the focus. */
  readonly visited: ByField<boolean>;
  readonly focusedInput: string | undefined;
  readonly isSubmitting: boolean;
  readonly isValid: boolean;
  /** The fields that are on the page now. The value of a field stays when the field is removed. */
  readonly registeredFields: ByField<FieldRegistration>;
  /** The outcome of the last submission, which has either a result or an error. */
  readonly result: unknown;
  readonly error: unknown;
};

/** No key is left out, since an expression fails on a key that is missing. */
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
