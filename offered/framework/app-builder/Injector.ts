/** The key under which one module provides a value and others inject it. */
export class InjectionToken<T> {
  /** The provided values, oldest first. */
  values: readonly T[] = [];

  constructor(readonly description: string) {}
}

type Provision<T> = {
  provide: InjectionToken<T>;
  useValue: T;
  /** Adds the value to the existing ones instead of replacing them. */
  many?: boolean;
};

/** A global registry of injected values. */
export const Injector = {
  provide<T>({ many = false, provide: token, useValue }: Provision<T>): void {
    token.values = many ? [...token.values, useValue] : [useValue];
  },
  getMany: <T>(token: InjectionToken<T>): readonly T[] => token.values,
};
