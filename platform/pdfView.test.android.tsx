import { readFileSync } from 'node:fs';
import { render, screen, waitFor } from '@testing-library/react-native';
import { PdfView } from './pdfView';

const answer = jest.spyOn(globalThis, 'fetch');

const getFile = (): string => screen.UNSAFE_getByType('RNPdfRendererView' as never).props.params.source;

test('a file is fetched once, and shown from the device', async () => {
  const onError = jest.fn();
  const view = <PdfView address="https://content.test/guide.pdf" onError={onError} />;
  answer.mockResolvedValueOnce(new Response(null, { status: 503 }));
  render(view);
  await waitFor(() => expect(onError).toHaveBeenCalled());

  answer.mockResolvedValueOnce(new Response('%PDF-1.7'));
  for (const _time of ['first', 'second']) {
    screen.unmount();
    render(view);
    await waitFor(() => expect(readFileSync(new URL(getFile()), 'utf8')).toBe('%PDF-1.7'));
  }
  expect(answer).toHaveBeenCalledTimes(2);
});
