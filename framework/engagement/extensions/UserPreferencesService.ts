import { createHttpClient } from '@framework/http/createHttpClient';
import { emit } from '../service/eventBus';
import { path } from '../service/http';

const choiceNumbers: Readonly<Record<string, number>> = { hide: 3, external: 2, undo: 0 };

/** Loads and saves a shopper's choices for single cards of the dashboard (`DashboardOrv`), such as to hide one. */
export class UserPreferencesService {
  readonly #appId: string;
  readonly #client;
  /** The id of the shopper's reservation or plan, to which the choices belong. */
  #reservationId?: string;

  constructor(appId: string, baseURL: string) {
    this.#appId = appId;
    this.#client = createHttpClient({ baseURL });
  }

  /** Selects the reservation or plan whose choices are loaded and saved. */
  setReservationData(reservationId: string): void {
    this.#reservationId = reservationId;
  }

  /** Saves a choice, and notifies the visible cards. */
  async setUserPreference(categoryId: string, choice: string): Promise<void> {
    await this.#client.post(path`/App/${this.#appId}/updateUserPreference`, {
      reservationId: this.#reservationId,
      categoryId,
      choice: Object.hasOwn(choiceNumbers, choice) ? choiceNumbers[choice] : 0,
    });
    emit('cardStateChanged', { id: categoryId, choice });
  }

  async getUserPreferences(): Promise<unknown> {
    const params = { reservationId: this.#reservationId };
    return (await this.#client.get(path`/App/${this.#appId}/getUserPreferences`, { params })).data;
  }
}
