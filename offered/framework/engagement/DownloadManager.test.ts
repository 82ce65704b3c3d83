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
  const downloadFromBoth = () =>
    Promise.allSettled([one, other].map((manager) => manager.queueDownload('/fonts')));
  expect((await downloadFromBoth()).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(await downloadFromBoth()).toMatchObject([{ value: ['a font'] }, { value: ['a font'] }]);
  await downloadFromBoth();
  expect(adapter).toHaveBeenCalledTimes(2);
  expect([...one.dumpDownloads()]).toEqual([['/fonts', ['a font']]]);
});
