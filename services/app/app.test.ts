import { once } from 'node:events';
import { createServicesServer } from '@services/core/server';
import { createAppService } from './app';

test('the services respond with 404 for an app that is not built yet, and keep running', async () => {
  const server = createServicesServer([], createAppService('/nowhere')).listen(0);
  await once(server, 'listening');
  const address = server.address();
  const port = typeof address === 'object' ? address?.port : undefined;
  const getStatus = async () => (await fetch(`http://localhost:${port}/discover`)).status;
  expect([await getStatus(), await getStatus()]).toEqual([404, 404]);
  server.close();
});
