import { fail, ok, type Result } from '@framework/results/results';
import { catchError, defer, map, type Observable, of } from 'rxjs';

/** Runs a call and emits its outcome as a `Result`. */
export const settle = <R>(call: () => R | Promise<R>): Observable<Result<R>> =>
  // The async function turns a synchronous error into a rejection.
  defer(async () => call()).pipe(
    map((value): Result<R> => ok(value)),
    catchError((error) => of(fail(error))),
  );
