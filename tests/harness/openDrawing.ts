import type { App } from './app';
import { openAs } from './signIn';

/** A drawing that can be entered online, and in the store at Harbor Street. */
export const DRAWING = '/drawingsLaunched/402';

/** Opens a drawing as a member who has seen its introduction. */
export async function openDrawing(path = DRAWING): Promise<App> {
  const app = await openAs('theo', path);
  await app.page.evaluate(() => localStorage.setItem('corla/DrawingFTUE', 'accepted'));
  return app;
}
