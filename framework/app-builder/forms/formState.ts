import type { ResolverContext } from '../dql/resolve/ResolverContext';
import type { ScopeWithPath } from '../dql/tokens';

/** What an input tells the form of the field that it fills. */
export type FieldRegistration = {
  readonly name: string;
  /** What the field holds at first, and after a reset. */
  readonly defaultValue: unknown;
  /** All that its rules read. */
  readonly subscriptionRoots: readonly ScopeWithPath[];
  /** Gives what is wrong with the field, if anything is. */
  validate(context: ResolverContext): string | undefined;
};

type ByField<T> = Readonly<Record<string, T>>;

export type FormState = {
  readonly values: ByField<unknown>;
  readonly errors: ByField<string | undefined>;
  /** Whether somebody has changed the field. */
  readonly touched: ByField<boolean>;
  /** Whether the field has had the focus. */
  readonly visited: ByField<boolean>;
  readonly focusedInput: string | undefined;
  readonly isSubmitting: boolean;
  readonly isValid: boolean;
  /** The fields that are there now. Values stay when theirs goes. */
  readonly registeredFields: ByField<FieldRegistration>;
  /** What came of the last submission: one of the two. */
  readonly result: unknown;
  readonly error: unknown;
};

/** Expressions can only read what is there, so nothing is left out. */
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
