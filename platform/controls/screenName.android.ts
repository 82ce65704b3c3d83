import { requireNativeModule } from 'expo';

/** See `native/ReadingOrder.kt`. */
type ReadingOrder = { nameScreen(name: string): Promise<void> };

/** Makes a screen reader announce the name of the visible screen when it changes. */
export function announceScreenName(name: string): void {
  requireNativeModule<ReadingOrder>('ReadingOrder').nameScreen(name).catch(console.warn);
}
