import { getVoskConfig } from '@/backend/client/getVoskConfig';
import { VoskDataSource } from '@/backend/client/VoskDataSource';
import { logRejection } from '@/commerce/storefront/logRejection';
import { subtract, toISOString } from '@/core/dates/operations';
import { requestWithServiceTime } from '@/core/dates/serviceTime';
import { DRAWING_AVAILABILITY } from '@/core/enums/drawings';
import { cleanDrawing } from './conversions';
import {
  createDrawingsQuery,
  drawingEntriesQuery,
  drawingEntryInStoreCreateMutation,
  drawingQuery,
} from './drawings.documents';
import { type DrawingsPage, type MyDrawingsPage, mapDrawings, mapMyDrawings } from './pages';

/** Returns the dates between which the drawings of a list start and end. Closed drawings are listed for two weeks. */
function getDateBounds(kind: DRAWING_AVAILABILITY, time: number) {
  const now = toISOString(time);
  if (kind === DRAWING_AVAILABILITY.UPCOMING) return { minStartAt: now };
  if (kind === DRAWING_AVAILABILITY.CLOSED) {
    return { maxEndAt: now, minEndAt: toISOString(subtract(time, 2, 'weeks')) };
  }
  return { maxStartAt: now, minEndAt: now };
}

/** Requests drawings and the customer's entries. Online entries are made at the drawings store instead. */
export class DrawingDataSource extends VoskDataSource {
  /** Enters a drawing in a store. The token proves that the request comes from the real app. */
  createInStoreDrawingEntry(drawingId: string, storeId: string, variantId: string, token: string) {
    const variables = { drawingId, storeId, variantId, token, updateLocation: true };
    return this.authGraphQLRequest(drawingEntryInStoreCreateMutation, variables);
  }

  async getDrawings(
    kind: DRAWING_AVAILABILITY,
    first: number,
    after?: string,
  ): Promise<DrawingsPage | undefined> {
    const response = await requestWithServiceTime((time) =>
      this.authGraphQLPaginatedRequest(createDrawingsQuery(getDateBounds(kind, time)), {
        first,
        after,
        updateLocation: true,
      }),
    );
    return response?.drawings ? mapDrawings({ drawings: response.drawings }, cleanDrawing) : undefined;
  }

  async getMyDrawings(first: number, after?: string): Promise<MyDrawingsPage | undefined> {
    const variables = { first, after };
    const response = await this.authGraphQLPaginatedRequest(drawingEntriesQuery, variables);
    return response?.drawingEntries
      ? mapMyDrawings({ drawingEntries: response.drawingEntries }, cleanDrawing)
      : undefined;
  }

  async getDrawing(id: string) {
    const response = await this.authGraphQLRequest(drawingQuery, { id });
    return { data: response?.drawing ? cleanDrawing(response.drawing) : undefined, query: drawingQuery };
  }
}

/** Created once, since a change of the region restarts the app. */
export const drawingDataSourcePromise = logRejection(
  getVoskConfig().then((config) => new DrawingDataSource(config)),
);
