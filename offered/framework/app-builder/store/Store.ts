import { BehaviorSubject, Subject, type Subscription } from 'rxjs';
import type { Action } from './actions';
import { combineEffects, type StoreEffect } from './effects';
import { type ActionReducer, combineActionReducers } from './reducers';
import { safely } from './safely';

/** Called with every action after the reducers have handled it. */
export type ActionListener<S> = (action: Action, state: S) => void;

/**
 * The state of a page or of a zone in it. The store handles one action at a time: first the reducers, then the effects
 * and handlers, and only then the actions that these have dispatched. So all effects see an action with the same state.
 */
export class Store<S> {
  readonly #action$ = new Subject<Action>();
  readonly #state$: BehaviorSubject<S>;
  readonly #reducers: ActionReducer<S>[] = [];
  readonly #queue: Action[] = [];
  #isBusy = false;

  constructor(initialState: S) {
    this.#state$ = new BehaviorSubject(initialState);
  }

  get state(): S {
    return this.#state$.value;
  }

  /** Emits the current state, then each new one. */
  get state$() {
    return this.#state$.asObservable();
  }

  readonly dispatch = (action: Action): void => {
    this.#queue.push(action);
    if (this.#isBusy) return;
    this.#isBusy = true;
    try {
      for (let next = this.#queue.shift(); next; next = this.#queue.shift()) this.#handle(next);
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

  registerHandler(handler: ActionListener<S>): Subscription {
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
