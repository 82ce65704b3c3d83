import { showAlert } from '@platform/device/alert';
import { canOpenUrl, openUrl } from '@platform/device/openUrl';

const showError = (problem: string): void =>
  showAlert({ title: `An error occurred: ${problem}`, message: '', buttons: [{ label: 'OK' }] });

/** Opens a product's URL. `closeStory` closes the story that contains the product, if the URL can be opened. */
export async function openProduct(url: string, closeStory?: () => void): Promise<void> {
  try {
    if (!(await canOpenUrl(url))) return showError(`can't handle url ${url}`);
    closeStory?.();
    await openUrl(url);
  } catch (error) {
    showError(String(error));
  }
}
