/** Does nothing, since the app fills the whole screen on tablets too. */
export function limitToPhoneWidth(): void {}
