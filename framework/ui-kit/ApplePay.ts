/** Apple's wallet, as far as an Android phone has it. */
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
