import { startCrashReporting } from '@/core/logging/startCrashReporting';

startCrashReporting();
