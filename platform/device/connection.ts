import { onlineManager } from '@tanstack/react-query';

// In a browser, the query client watches the connection by itself, but supposes that there is one at the start.
if (navigator.onLine === false) onlineManager.setOnline(false);
