// Must come first, since all other imports may load parts of the app.
import '@platform/device/runtime';
import { startCrashReporting } from '@/core/logging/startCrashReporting';

startCrashReporting();
