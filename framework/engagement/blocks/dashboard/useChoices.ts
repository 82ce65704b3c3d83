import type { UserPreferencesService } from '@framework/engagement/extensions/UserPreferencesService';
import { subscribe } from '@framework/engagement/service/deviceEvents';
import { filterRecords } from '@framework/engagement/service/filterRecords';
import { useEffect, useEffectEvent, useState } from 'react';
import { type Status, type StatusById, toStatus } from './progress';

const statusByChoice = new Map<string, Status>([
  ['external', 'external'],
  ['hide', 'hidden'],
]);

const readPreferences = (response: unknown): StatusById =>
  new Map(
    filterRecords(Array.isArray(response) ? response : []).map(({ categoryId, status }) => [
      categoryId,
      toStatus(status),
    ]),
  );

/** Returns the shopper's choices for dashboard items: those saved by the service, and new ones as they are made. */
export function useChoices(service: UserPreferencesService | undefined, owner: string): StatusById {
  const [selected, setSelected] = useState<StatusById>(new Map());
  const load = useEffectEvent(() => {
    if (!service) return;
    service.setReservationData(owner);
    service
      .getUserPreferences()
      // The response may lack a choice made in the meantime.
      .then((response) => setSelected((current) => new Map([...readPreferences(response), ...current])))
      .catch(console.warn);
  });
  useEffect(() => {
    const { remove } = subscribe('cardStateChanged', ({ choice, id }) =>
      setSelected((previous) => new Map([...previous, [id, statusByChoice.get(choice) ?? 'open']])),
    );
    load();
    return remove;
  }, []);
  return selected;
}
