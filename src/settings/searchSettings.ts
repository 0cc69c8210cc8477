import { SETTINGS_SECTIONS, type SettingsSection } from './settingsSections';

interface SettingsSearchHit<Section extends SettingsSection = SettingsSection> {
  section: Section;
  /** The setting that was found inside the section; null when the section itself was. */
  match: string | null;
}

const normalised = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();

/** Sections in their order; all words must stand in one title, or in one setting's name. */
export function searchSettings(query: string): SettingsSearchHit<(typeof SETTINGS_SECTIONS)[number]>[];
export function searchSettings<Section extends SettingsSection>(
  query: string,
  sections: readonly Section[],
): SettingsSearchHit<Section>[];
export function searchSettings(query: string, sections: readonly SettingsSection[] = SETTINGS_SECTIONS): SettingsSearchHit[] {
  const words = normalised(query).split(' ').filter(Boolean);
  const matches = (text: string) => words.every((word) => normalised(text).includes(word));
  return sections.flatMap((section): SettingsSearchHit[] => {
    if (matches(section.title)) return [{ section, match: null }];
    const match = section.items.find(matches);
    return match === undefined ? [] : [{ section, match }];
  });
}
