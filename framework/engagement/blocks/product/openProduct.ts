import { showAlert } from '@platform/alert';
import { canOpenUrl, openUrl } from '@platform/openUrl';

const tell = (problem: string): void =>
  showAlert({ title: `An error occurred: ${problem}`, message: '', buttons: [{ label: 'OK' }] });

/** Leaves the feed for a product; `leave` closes the story that it is in. */
export async function openProduct(address: string, leave?: () => void): Promise<void> {
  try {
    if (!(await canOpenUrl(address))) return tell(`can't handle url ${address}`);
    leave?.();
    await openUrl(address);
  } catch (error) {
    tell(String(error));
  }
}
