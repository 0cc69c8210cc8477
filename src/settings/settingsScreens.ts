/*
 * Maps each section to a function that imports its screen, so no screen's code is loaded until its
 * function is called, and a repeated call gets the module already loaded. The Record type makes
 * the compiler refuse a section without an entry, or an entry without a section.
 */
import type { SettingsKey } from './settingsSections';

/** The code of each section's screen, for getting it ready before it opens. */
export const SETTINGS_SCREENS: Record<SettingsKey, () => Promise<unknown>> = {
  profile: () => import('@/profile/edit/EditProfile'),
  about: () => import('@/profile/about/AboutYou'),
  saved: () => import('./lists/Saved'),
  archive: () => import('./lists/Archive'),
  privacy: () => import('./privacy/PrivacySettings'),
  blocked: () => import('./lists/Blocked'),
  muted: () => import('./lists/Muted'),
  hidden: () => import('./lists/Hidden'),
  appearance: () => import('./appearance/AppearanceSettings'),
  sound: () => import('./device/SoundSettings'),
  notifications: () => import('./notifications/NotificationSettings'),
  chat: () => import('./device/ChatSettings'),
  feel: () => import('./device/FeelSettings'),
  help: () => import('./help/HelpSettings'),
  account: () => import('./help/AccountSettings'),
};
