import { route } from '@/core/rest/route';

export const crashPath = route`/telemetry/crash`; // POST CrashReport, without authorisation
