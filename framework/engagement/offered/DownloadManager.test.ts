import axios, { AxiosError } from 'axios';
import { DownloadManager } from './DownloadManager';

test('all managers share a download, and a failed one is retried', async () => {
  const adapter = jest
    .fn()
    .mockRejectedValueOnce(new AxiosError('offline'))
    .mockImplementation(async (config) => ({
      config,
      data: ['a font'],
      headers: {},
      status: 200,
      statusText: '',
    }));
  const client = axios.create({ adapter });
  const [one, other] = [new DownloadManager(client), new DownloadManager(client)];
  const ask = () => Promise.allSettled([one, other].map((manager) => manager.queueDownload('/fonts')));
  expect((await ask()).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await ask()).toMatchObject([{ value: ['a font'] }, { value: ['a font'] }]);
  await ask();
  expect(adapter).toHaveBeenCalledTimes(2);
  expect([...one.dumpDownloads()]).toEqual([['/fonts', ['a font']]]);
});
