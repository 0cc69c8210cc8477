import { route } from '../rest/route';

export const crashPath = route`/telemetry/crash`; // POST CrashReport, without authorisation
