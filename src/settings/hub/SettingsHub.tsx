/*
 * Draws the start page of the settings: the own card, a search box and rows that lead to the
 * sections. The query decides what stands below the box. While it is blank, the sections appear
 * under their groups; otherwise one group of results, or a note that nothing matched, takes their
 * place. Row values come from summaries computed on each render from the profile, preferences,
 * theme mode and areas, though a hit's `match` goes before its summary. Row presses and a section
 * asked for in the route's parameters both end in openSection.
 */
import { useLocalSearchParams } from 'expo-router';
import { Fragment, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BrandLogo } from '@/art/BrandLogo';
import { prepareSettings } from '@/nav/prepare';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { useNavContent } from '@/nav/useNavContent';
import { useAvatarEditor } from '@/profile/photos/useAvatarEditor';
import { useFreshMe } from '@/profile/useFreshMe';
import { hasNativeGlass } from '@/ui/Glass';
import { Group } from '@/ui/Group';
import { usePrefs } from '@/ui/prefs';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useThemePref } from '@/ui/theme/themePref';
import { areaSettings } from '../areaSettings';
import { Divider } from '../Divider';
import { NavRow } from '../NavRow';
import { searchSettings } from '../searchSettings';
import { SETTINGS_GROUPS, SETTINGS_SECTIONS, sectionForParam, type SettingsKey, type SettingsSection } from '../settingsSections';
import { VERSION_LINE } from '../versionLine';
import { offeredSections } from './offeredSections';
import { OwnCard } from './OwnCard';
import { SearchBox } from './SearchBox';
import { sectionSummaries } from './sectionSummaries';

/**
 * The key doubles as the last part of the path: 'profile' pushes /settings/profile.
 */
const openSection = (key: SettingsKey) => pushOnce(`/settings/${key}`);

/** A link may ask for a section; it opens once, over the hub. */
function useAskedSection(): void {
  const { section } = useLocalSearchParams<{ section?: string }>();
  // A ref and not state, since remembering the parameter needs no new render. It holds the raw
  // `section`, so the effect pushes nothing when it runs again for the same value, while a
  // different valid one still opens.
  const opened = useRef<string | undefined>(undefined);
  useEffect(() => {
    const key = sectionForParam(section);
    // Without a key nothing is opened or remembered, and the hub simply stays in view.
    if (!key || section === opened.current) return;
    opened.current = section;
    openSection(key);
  }, [section]);
}

interface Row {
  section: SettingsSection & { key: SettingsKey };
  value: string;
}

/**
 * A divider goes before each row but the first: three rows get two, a lone row none. The React key
 * sits on the Fragment because that is the outermost element of each item.
 */
const Rows = ({ rows }: { rows: readonly Row[] }) =>
  rows.map(({ section: { key, icon, title }, value }, i) => (
    <Fragment key={key}>
      {i > 0 && <Divider />}
      <NavRow icon={icon} title={title} value={value} onPressIn={() => prepareSettings(key)} onPress={() => openSection(key)} />
    </Fragment>
  ));

/** All settings, by group or as found, each with its present state. */
export function SettingsHub() {
  useNavContent('settings', true, true);
  useAskedSection();
  const styles = useSettingsStyles();
  const { me } = useFreshMe();
  const prefs = usePrefs();
  const mode = useThemePref((pref) => pref.mode);
  const avatar = useAvatarEditor();
  const [query, setQuery] = useState('');

  const areas = areaSettings();
  const summaries = sectionSummaries({ me, prefs, mode, areas });
  // Trimmed to decide whether a search is on and to word the note; the search itself gets the
  // query as typed. Two spaces give '', which keeps the groups on show.
  const asked = query.trim();
  // The search goes over the offered sections, since items can be missing there for lack of an
  // area or of glass. The grouped rows read SETTINGS_SECTIONS directly: they show no items, so
  // there is nothing to leave out.
  const hits = asked ? searchSettings(query, offeredSections(areas, hasNativeGlass)) : [];
  // Each group's delay is 30 more than the last: 40, 70, 100 for the first three.
  return (
    <SettingsPage title="Settings" subtitle="Profile, privacy and how Quipzy feels">
      <OwnCard onAvatar={avatar.open} />
      <SearchBox query={query} onChange={setQuery} />
      {!asked &&
        SETTINGS_GROUPS.map(({ key, title }, i) => (
          <Group key={key} title={title} delay={40 + 30 * i}>
            <Rows
              rows={SETTINGS_SECTIONS.filter(({ group }) => group === key).map((section) => ({ section, value: summaries[section.key] }))}
            />
          </Group>
        ))}
      {hits.length > 0 && (
        <Group title="RESULTS">
          <Rows rows={hits.map(({ section, match }) => ({ section, value: match ?? summaries[section.key] }))} />
        </Group>
      )}
      {asked !== '' && hits.length === 0 && (
        <Text aria-live="polite" style={[styles.note, layout.none]}>
          {`No settings match "${asked}".`}
        </Text>
      )}
      <View style={layout.foot}>
        <BrandLogo size={30} on="auto" />
        <Text style={styles.note}>{VERSION_LINE}</Text>
      </View>
      {avatar.element}
    </SettingsPage>
  );
}

const layout = StyleSheet.create({
  none: { marginTop: 6, textAlign: 'center' },
  foot: { alignItems: 'center', gap: 6, marginTop: 4 },
});
