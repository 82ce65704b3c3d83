/*
 * Renders the PDF view with a mocked `fetch`, then reads the file whose URL the native view
 * receives, so the tests check what lies on the device and not only the requests. Each test has a
 * URL of its own, so a file kept by one can't serve another.
 */
import { readFileSync } from 'node:fs';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { PdfView } from './pdfView';

const mockFetch = jest.spyOn(globalThis, 'fetch');

/**
 * Throws as long as no native view is drawn, which makes a surrounding `waitFor` try again until
 * the file is there.
 */
const getFile = (): string => screen.UNSAFE_getByType('RNPdfRendererView' as never).props.params.source;

afterEach(() => mockFetch.mockReset());

test('a file is downloaded once, and shown from the device', async () => {
  const onError = jest.fn();
  const view = <PdfView url="https://content.test/guide.pdf" onError={onError} />;
  mockFetch.mockResolvedValueOnce(new Response(null, { status: 503 }));
  render(view);
  await waitFor(() => expect(onError).toHaveBeenCalled());

  mockFetch.mockResolvedValueOnce(new Response('%PDF-1.7'));
  // Only one good response is queued for two rounds, so the second round has to find the file on
  // the device. With the failed request before them, that makes two calls.
  for (const _time of ['first', 'second']) {
    screen.unmount();
    render(view);
    await waitFor(() => expect(readFileSync(new URL(getFile()), 'utf8')).toBe('%PDF-1.7'));
  }
  expect(mockFetch).toHaveBeenCalledTimes(2);
});

test('a slow download continues when the shopper leaves and comes back', async () => {
  const onError = jest.fn();
  const view = <PdfView url="https://content.test/look book.pdf" onError={onError} />;
  let completeDownload = (_file: Response) => {};
  mockFetch.mockReturnValueOnce(
    new Promise((resolve) => {
      completeDownload = resolve;
    }),
  );
  render(view);
  await waitFor(() => expect(mockFetch).toHaveBeenCalled());
  // The view goes while its request is still open. The next one has to join that download, or
  // `fetch` would be called twice.
  screen.unmount();
  render(view);
  completeDownload(new Response('%PDF-1.7'));
  await waitFor(() => expect(readFileSync(new URL(getFile()), 'utf8')).toBe('%PDF-1.7'));
  expect(mockFetch).toHaveBeenCalledTimes(1);
  expect(onError).not.toHaveBeenCalled();
});

test('a file that is not a PDF is deleted', async () => {
  const view = <PdfView url="https://content.test/map.pdf" />;
  mockFetch.mockResolvedValueOnce(new Response('<p>Sign in to this network</p>'));
  render(view);
  await waitFor(() => expect(getFile()).toBeTruthy());
  // The download itself succeeded, so it is the native view that finds the content unusable. Were
  // the file kept, the next render would read the HTML again.
  fireEvent(screen.UNSAFE_getByType('RNPdfRendererView' as never), 'error');
  screen.unmount();
  mockFetch.mockResolvedValueOnce(new Response('%PDF-1.7'));
  render(view);
  await waitFor(() => expect(readFileSync(new URL(getFile()), 'utf8')).toBe('%PDF-1.7'));
});
