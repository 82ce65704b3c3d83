import { BehaviorSubject, Subject, type Subscription } from 'rxjs';
import type { Action } from './actions';
import { combineEffects, type StoreEffect } from './effects';
import { type ActionReducer, combineActionReducers } from './reducers';
import { safely } from './safely';

/** A function that a store calls with every action, after the reducers have handled it. */
export type StoreHandler<S> = (action: Action, state: S) => void;

/**
 * Holds the state of a page, or of a zone in it. The store handles one action at a time: first the reducers, then the
 * effects and handlers, and only then the actions that these have dispatched. So all effects see an action in the same
 * state.
 */
export class Store<S> {
  readonly #action$ = new Subject<Action>();
  readonly #state$: BehaviorSubject<S>;
  readonly #reducers: ActionReducer<S>[] = [];
  readonly #waiting: Action[] = [];
  #isBusy = false;

  constructor(initialState: S) {
    this.#state$ = new BehaviorSubject(initialState);
  }

  get state(): S {
    return this.#state$.value;
  }

  /** Returns the current state, then each new one. */
  get state$() {
    return this.#state$.asObservable();
  }

  readonly dispatch = (action: Action): void => {
    this.#waiting.push(action);
    if (this.#isBusy) return;
    this.#isBusy = true;
    try {
      for (let next = this.#waiting.shift(); next; next = this.#waiting.shift()) this.#handle(next);
    } finally {
      this.#isBusy = false;
    }
  };

  registerReducer(reducer: ActionReducer<S>): void {
    this.#reducers.push(reducer);
  }

  registerEffect(effect: StoreEffect<S>): Subscription {
    return combineEffects(effect)(this.#action$, this.state$).subscribe(this.dispatch);
  }

  registerHandler(handler: StoreHandler<S>): Subscription {
    return this.#action$.subscribe((action) =>
      safely(`A handler of "${action.actionKey}"`, () => handler(action, this.state), undefined),
    );
  }

  #handle(action: Action): void {
    const state = combineActionReducers(...this.#reducers)(action)(this.state);
    if (state !== this.state) this.#state$.next(state);
    this.#action$.next(action);
  }
}
