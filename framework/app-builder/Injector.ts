/** The name under which one part of the program provides a value and other parts ask for it. */
export class InjectionToken<T> {
  /** The provided values, oldest first. */
  values: readonly T[] = [];

  constructor(readonly description: string) {}
}

type Provision<T> = {
  provide: InjectionToken<T>;
  useValue: T;
  /** Adds the value to those provided before, instead of replacing them. */
  many?: boolean;
};

/** Hands values from the code that provides them to the code that asks for them, for as long as the program runs. */
export const Injector = {
  provide<T>({ many = false, provide: token, useValue }: Provision<T>): void {
    token.values = many ? [...token.values, useValue] : [useValue];
  },
  getMany: <T>(token: InjectionToken<T>): readonly T[] => token.values,
};
