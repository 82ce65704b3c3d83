import { subscribe } from '@framework/engagement/service/eventBus';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { userPreferencesService } from '@framework/engagement/services';
import { useEffect, useEffectEvent, useState } from 'react';
import { type Status, type StatusById, toStatus } from './progress';

const statusByChoice = new Map<string, Status>([
  ['external', 'external'],
  ['hide', 'hidden'],
]);

const parsePreferences = (response: unknown): StatusById =>
  new Map(
    filterObjects(Array.isArray(response) ? response : []).map(({ categoryId, status }) => [
      categoryId,
      toStatus(status),
    ]),
  );

/** Returns the statuses that the shopper has chosen for dashboard items: saved ones, and changes as they are made. */
export function useItemStatuses(reservationId: string): StatusById {
  const [statusById, setStatusById] = useState<StatusById>(new Map());
  const load = useEffectEvent(() => {
    userPreferencesService.setReservationData(reservationId);
    userPreferencesService
      .getUserPreferences()
      // The response may lack a choice made in the meantime.
      .then((response) => setStatusById((current) => new Map([...parsePreferences(response), ...current])))
      .catch(console.warn);
  });
  useEffect(() => {
    const { remove } = subscribe('cardStateChanged', ({ choice, id }) =>
      setStatusById((previous) => new Map([...previous, [id, statusByChoice.get(choice) ?? 'open']])),
    );
    load();
    return remove;
  }, []);
  return statusById;
}
