import type { AreaSettings } from '../areaSettings';
import { SETTINGS_SECTIONS } from '../settingsSections';

/** All sections, for the search: it finds no setting that their screens don't show. */
export function offeredSections({ sampleHypeVoice, readAloud, chatSounds }: Readonly<Partial<AreaSettings>>, hasGlass: boolean) {
  const absent: unknown[] = [
    !sampleHypeVoice && 'Hype voice',
    !readAloud && 'Read questions aloud',
    !readAloud && 'Voice language',
    !chatSounds && 'Chat sounds',
    !hasGlass && 'Liquid Glass',
  ];
  return SETTINGS_SECTIONS.map((section) => ({ ...section, items: section.items.filter((item) => !absent.includes(item)) }));
}
