import { onlineManager } from '@tanstack/react-query';

// In browsers, TanStack Query watches the connection by itself, but assumes that the app starts online.
if (navigator.onLine === false) onlineManager.setOnline(false);
