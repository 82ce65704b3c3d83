import { showAlert } from '@platform/device/alert';
import { canOpenUrl, openUrl } from '@platform/device/openUrl';

const showFailure = (problem: string): void =>
  showAlert({ title: `An error occurred: ${problem}`, message: '', buttons: [{ label: 'OK' }] });

/** Opens a product's address. `leave` closes the story that the product is in, if the address can be opened. */
export async function openProduct(address: string, leave?: () => void): Promise<void> {
  try {
    if (!(await canOpenUrl(address))) return showFailure(`can't handle url ${address}`);
    leave?.();
    await openUrl(address);
  } catch (error) {
    showFailure(String(error));
  }
}
