import path from 'node:path';
import { servicesPort } from '@config/deployment';
import { createAppService } from '@services/app/app';
import { createServicesServer } from '@services/core/server';
import { services } from '@services/services';

const port = servicesPort(process.env);
const appFolder = process.env.CORLA_APP_FOLDER ?? path.join(__dirname, '..', 'dist', 'web');
const hosts = [...new Set(services.flatMap((service) => service.hosts))];
const server = createServicesServer(services, createAppService(appFolder, hosts));

// Ends the services together with the test process that has started them.
process.on('disconnect', () => process.exit());

server.on('error', (error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Stop what uses it, or set CORLA_SERVICES_PORT to another one.`);
  process.exit(1);
});
server.listen(port, '127.0.0.1', () => {
  const address = server.address();
  // With port 0, the system chooses a free port.
  const actualPort = typeof address === 'object' && address ? address.port : port;
  console.log(`Local services: http://localhost:${actualPort}`);
});
