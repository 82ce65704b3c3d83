import { emit, subscribe } from '@framework/engagement/service/eventBus';
import { path } from '@framework/engagement/service/path';
import { env } from '@framework/env/env';
import { eachOf, fieldsOf, readText } from '@framework/guards/readers';
import { createHttpClient } from '@framework/http/createHttpClient';
import { useEffect, useEffectEvent, useState } from 'react';
import { type Status, type StatusById, statuses } from './progress';

const statusByChoice = new Map<string, Status>([
  ['external', 'external'],
  ['hide', 'hidden'],
]);
const toStatus = (choice: string): Status => statusByChoice.get(choice) ?? 'open';

/** The service sends the index of a status. */
const readPreferences = eachOf(fieldsOf({ categoryId: readText, status: readText }));

const { appId, baseURL } = env.engagementFeeds;
const client = createHttpClient({ baseURL });

/** Loads and saves a shopper's choices for single items of the dashboard, such as to hide one. */
export const userPreferencesService = {
  /** The id of the shopper's reservation or plan, to which the choices belong. */
  reservationId: '',
  async getUserPreferences(): Promise<StatusById> {
    const params = { reservationId: this.reservationId };
    const { data } = await client.get<unknown>(path`/App/${appId}/getUserPreferences`, { params });
    return new Map(
      readPreferences(data)?.map(({ categoryId, status }) => [
        categoryId,
        statuses[Number(status)] ?? 'open',
      ]),
    );
  },
  /** Saves a choice, and notifies the visible dashboards. */
  async setUserPreference(categoryId: string, choice: string): Promise<void> {
    const body = {
      reservationId: this.reservationId,
      categoryId,
      choice: statuses.indexOf(toStatus(choice)),
    };
    await client.post(path`/App/${appId}/updateUserPreference`, body);
    emit('cardStateChanged', { id: categoryId, choice });
  },
};

/** Returns the statuses that the shopper has chosen for dashboard items: saved ones, and changes as they are made. */
export function useItemStatuses(reservationId: string): StatusById {
  const [statusById, setStatusById] = useState<StatusById>(new Map());
  const load = useEffectEvent(() => {
    userPreferencesService.reservationId = reservationId;
    userPreferencesService
      .getUserPreferences()
      // The response may lack a choice made in the meantime.
      .then((saved) => setStatusById((current) => new Map([...saved, ...current])))
      .catch(console.warn);
  });
  useEffect(() => {
    load();
    return subscribe('cardStateChanged', ({ choice, id }) =>
      setStatusById((previous) => new Map([...previous, [id, toStatus(choice)]])),
    ).remove;
  }, []);
  return statusById;
}
