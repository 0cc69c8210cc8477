/*
 * Installs the handlers for uncaught errors when it is imported.
 */
import { installCrashHandler } from './crash';

installCrashHandler();
