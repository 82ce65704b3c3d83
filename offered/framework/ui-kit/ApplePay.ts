/** Apple Pay for pages that request it. The app does not offer it, so the checks return false and the actions fail. */
export class ApplePay {
  isEnabled(): boolean {
    return false;
  }

  canCallSetup(): boolean {
    return false;
  }

  async hasActiveCard(): Promise<boolean> {
    throw new Error('hasActiveCard Not Implemented');
  }

  async setupApplePay(): Promise<void> {
    throw new Error('setupApplePay Not Implemented');
  }
}
