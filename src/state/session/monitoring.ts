import type { ScreenTrackingProps } from './analytics';

/** Monitoring runs on no device yet, so there is nobody to tell of the screen on show. */
export function startView(_props: ScreenTrackingProps): void {}
