import { requireNativeModule } from 'expo';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { nameScreen(name: string): Promise<void> };

/** Has a screen reader tell the name of the visible screen, if that is a new one. */
export function announceScreenName(name: string): void {
  requireNativeModule<ReadingOrder>('ReadingOrder').nameScreen(name).catch(console.warn);
}
