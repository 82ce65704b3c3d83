import { type Guard, g, type Predicate } from '@/core/guards/g';

export { validate as validateData } from '@/core/guards/validate';

export const functionGuard = g.function();
export const nonNullableGuard = g.nonNullable;
export const arrayGuard = <T>(item: Predicate<T>): Guard<T[]> => g.array(item);
