/*
 * Shows the glass surface and the header built on it, over content that makes their transparency
 * visible. The surfaces lie on a pink strip; the header lies over a small scrolling page. Both
 * demos have to choose text colours to match: a fixed tone needs fixed colours, and without one
 * the theme decides.
 */
import { ScrollView, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { Glass } from '../Glass';
import { GlassHeader, type GlassHeaderProps, useHeaderSpace } from '../GlassHeader';
import { makeStyles, useColors } from '../theme';
import { C, typo } from '../tokens';
import type { Piece } from './piece';

function Surfaces() {
  const styles = useStyles();
  const { text } = useColors();
  // Inks for the fixed tones only: dark on light, white on dark. An undefined tone takes the
  // theme's text colour, since its surface is labelled as following the scheme.
  const inks = { light: C.ink, dark: C.white };
  return (
    <View style={styles.stripes}>
      {([undefined, 'light', 'dark'] as const).map((tone) => (
        <Glass key={tone ?? 'scheme'} tone={tone} style={styles.glass}>
          <Text style={[typo.captionStrong, { color: tone ? inks[tone] : text }]}>{tone ?? 'scheme'}</Text>
        </Glass>
      ))}
    </View>
  );
}

const LINES = ['Content starts just under the header', 'and scrolls beneath it.', 'Nothing of it shows', 'under the clock', 'or the battery.'];

/**
 * A screen in miniature. The header comes after the ScrollView so that it is painted above it, and
 * useHeaderSpace pads the content so that the first line starts clear of it. onBack is left out of
 * the props because nothing here can go back.
 */
function HeaderOver(props: Omit<GlassHeaderProps, 'onBack'>) {
  const styles = useStyles();
  const { text, bg } = useColors();
  // With the dark tone, page and text colours stay fixed whatever the scheme; otherwise both come
  // from the theme.
  const always = props.tone === 'dark';
  return (
    <View style={[styles.screen, { backgroundColor: always ? C.night : bg }]}>
      <ScrollView nestedScrollEnabled contentContainerStyle={[styles.page, { paddingTop: useHeaderSpace() }]}>
        {LINES.map((line) => (
          <Text key={line} style={[typo.headline, { color: always ? C.white : text }]}>
            {line}
          </Text>
        ))}
      </ScrollView>
      <GlassHeader {...props} onBack={() => {}} />
    </View>
  );
}

const Settings = () => <Icon name="settings" size={22} />;

export const glassPieces: readonly Piece[] = [
  { name: 'Glass', Demo: Surfaces },
  { name: 'GlassHeader', Demo: () => <HeaderOver title="Friend requests" subtitle="12 are waiting" right={<Settings />} fav={false} /> },
  { name: 'GlassHeader, long title', Demo: () => <HeaderOver title="The weekly league of legendary roasters" fav="snake" /> },
  { name: 'GlassHeader, always dark', Demo: () => <HeaderOver tone="dark" title="Snake" subtitle="Best 1240" /> },
];

const useStyles = makeStyles((c) => ({
  stripes: { flexDirection: 'row', gap: 10, padding: 16, borderRadius: 20, backgroundColor: C.pink },
  glass: { flex: 1, height: 54, alignItems: 'center', justifyContent: 'center' },
  page: { gap: 6, padding: 16 },
  screen: { height: 170, overflow: 'hidden', borderRadius: 20, borderWidth: 1, borderColor: c.border },
}));
