/*
 * Renders a page of named demos, one section at a time, under a row of theme and motion switches
 * and a rail of section chips. The chosen section lives in the route, not in component state: a
 * chip writes its title with setParams, the route hook reads it back and the lookup by title picks
 * the pieces. Sections passed in as `areas` come after the built-in ones. Titles serve as lookup
 * value and React key, so they have to differ.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Chip } from '../Chip';
import { HRail } from '../HRail';
import { PressScale } from '../touch/PressScale';
import { FocusScreen, StatusScrim } from '../activity';
import { usePrefs } from '../prefs';
import { THEME_LABEL, type ThemeMode, makeStyles, useThemePref } from '../theme';
import { F, typo } from '../tokens';
import type { GallerySection } from './piece';
import { SECTIONS } from './sections';

/**
 * The key order of THEME_LABEL is the order of the mode chips.
 */
const MODES = Object.keys(THEME_LABEL) as ThemeMode[];

/** The whole kit in every state, for the people who build with it. */
export function Gallery({ areas = [] }: { areas?: readonly GallerySection[] }) {
  const styles = useStyles();
  const router = useRouter();
  const insets = useSafeAreaInsets();
  const { section } = useLocalSearchParams<{ section?: string }>();
  const sections = [...SECTIONS, ...areas];
  // A missing or unknown title falls back to the first section. At least one section has to exist,
  // because `!` only quiets the compiler and `shown.title` would throw on undefined.
  const shown = sections.find(({ title }) => title === section) ?? sections[0]!;

  return (
    <FocusScreen>
      <StatusScrim />
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 48 }]}>
        <Text style={styles.title}>The kit</Text>
        <Switches />
        <HRail style={styles.rail}>
          {sections.map(({ title }) => (
            <PressScale key={title} feedback="tick" onPress={() => router.setParams({ section: title })}>
              <Chip label={title} active={title === shown.title} />
            </PressScale>
          ))}
        </HRail>
        {shown.pieces.map(({ name, Demo }) => (
          <View key={name} style={styles.piece}>
            <Text style={styles.name}>{name}</Text>
            <Demo />
          </View>
        ))}
      </ScrollView>
    </FocusScreen>
  );
}

/**
 * The mode chips exclude one another, since each is on only while it equals `mode`; the others are
 * independent toggles that write the opposite of the value last rendered.
 */
function Switches() {
  const styles = useStyles();
  const { mode, setMode, nightForSystem, setNightForSystem, comfort, setComfort } = useThemePref();
  const { reduceMotion, setReduceMotion } = usePrefs();
  const switches = [
    ...MODES.map((each) => ({ label: THEME_LABEL[each], on: each === mode, flip: () => setMode(each) })),
    { label: 'Night for system', on: nightForSystem, flip: () => setNightForSystem(!nightForSystem) },
    { label: 'Comfort', on: comfort, flip: () => setComfort(!comfort) },
    { label: 'Calm', on: reduceMotion, flip: () => setReduceMotion(!reduceMotion) },
  ];
  return (
    <HRail style={styles.rail}>
      {switches.map(({ label, on, flip }) => (
        <PressScale key={label} feedback="tick" onPress={flip}>
          <Chip label={label} active={on} />
        </PressScale>
      ))}
    </HRail>
  );
}

const useStyles = makeStyles((c) => ({
  page: { gap: 16 },
  title: { paddingHorizontal: 16, fontFamily: F.display, fontSize: 30, letterSpacing: -0.8, color: c.text },
  rail: { gap: 8, paddingHorizontal: 16 },
  piece: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  name: { ...typo.headline, color: c.text },
}));
