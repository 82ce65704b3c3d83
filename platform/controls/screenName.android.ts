import { requireNativeModule } from 'expo';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { nameScreen(name: string): Promise<void> };

/** Has a screen reader tell the name of the screen on show, if that is a new one. */
export function tellScreenName(name: string): void {
  requireNativeModule<ReadingOrder>('ReadingOrder').nameScreen(name).catch(console.warn);
}
