import path from 'node:path';
import { servicesPort } from '@config/deployment';
import { createAppService } from './app';
import { appBuilder } from './app-builder/appBuilder';
import { createServicesServer } from './core/server';
import type { Service } from './core/service';
import { customerAccount } from './customerAccount/customerAccount';
import { engagement } from './engagement/engagement';
import { feedEvents } from './feedEvents';
import { identity } from './identity/identity';
import { staticFiles } from './image-host/files';
import { imageHost } from './image-host/imageHost';
import { remoteConfig } from './remoteConfig';
import { search } from './search/search';
import { storefront } from './storefront/storefront';
import { suggestions } from './storefront/suggestions';
import { returnsPages, tracking } from './tracking';
import { orderPages } from './vosk/orderPages';
import { vosk } from './vosk/vosk';
import { website } from './website/website';

/** All local fakes of outside services. */
const services: readonly Service[] = [
  remoteConfig,
  storefront,
  suggestions,
  identity,
  customerAccount,
  vosk,
  orderPages,
  tracking,
  returnsPages,
  website,
  staticFiles,
  imageHost,
  engagement,
  appBuilder,
  feedEvents,
  search,
];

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
