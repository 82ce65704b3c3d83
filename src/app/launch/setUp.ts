// First, since everything else may load parts of the app.
import '@platform/runtime';
import { startCrashReporting } from '@/core/logging/startCrashReporting';

startCrashReporting();
