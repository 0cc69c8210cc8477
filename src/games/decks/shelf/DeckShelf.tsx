/*
 * Shows one section of made decks as a scrolling list of tickets under a coloured header. The
 * section id picks the source: 'mine' loads the player's own decks, and anything else the
 * community's. useLoad brings the decks, ticketOf shapes them for DeckTicket, and the header, the
 * empty notice and the code entry are handed to the list as parts of it. The appearance settings
 * may replace the section's first colour and emoji and add a picture.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { Icon } from '@/art/Icon';
import { useAppearance } from '@/channels/appearance/useAppearance';
import { useLoad } from '@/core/cache/useLoad';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { RecyclingList } from '@/ui/RecyclingList';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useReturn } from '@/ui/useReturn';
import type { GameSection } from '../../catalogue/CatalogueGame';
import { goBackToPlay } from '../../play/grid/goBackToPlay';
import { AiGames } from '../AiGames';
import { JoinDeckCode } from '../open/JoinDeckCode';
import { DeckTicket } from './DeckTicket';
import { ticketOf } from './ticketOf';

const START = { x: 0, y: 0 };
/**
 * Beyond the far corner, so the gradient never quite reaches its last colour inside the box.
 */
const END = { x: 1.1, y: 1.2 };
/** Under the words, wherever a picture is light. */
const SCRIM = ['rgba(0,0,0,0.35)', 'rgba(0,0,0,0.25)', 'rgba(0,0,0,0.7)'] as const;
const CREATE = ['#7A3FC4', '#C22A6C', '#C75B00'] as const;

/** Decks that people have made: one's own, or everybody's. */
export function DeckShelf({ section }: { section: GameSection }) {
  const { top, bottom } = useSafeAreaInsets();
  const styles = useStyles();
  // Also decides whether the create button is there, which empty text is used, and whether tickets
  // show visibility or the maker.
  const mine = section.id === 'mine';
  // Key and loader switch together; if they came apart, one list could be kept under the other's
  // name.
  const { data = [], loading, error, reload, silent } = useLoad(mine ? 'games:mine' : 'games:community', mine ? AiGames.mine : AiGames.community);
  // Coming back to the screen goes through silent; the Try again button calls reload.
  useReturn(() => void silent());
  // Tickets are rebuilt when the decks or the ownership change, not when only the header does. The
  // memoised DeckTicket then gets the same objects and can skip its render, for instance when
  // broken is set.
  const tickets = useMemo(() => data.map((deck) => ticketOf(deck, mine)), [data, mine]);
  const look = useAppearance().section(section.id);
  // The appearance can replace the first colour only; the second comes from the section as it is.
  const [first, second] = section.colors;
  // Set when the picture fails to load: picture and scrim go, and the gradient behind them
  // remains. Nothing sets it back while the shelf is mounted.
  const [broken, setBroken] = useState(false);

  // The count comes from tickets, so it reads '0 games' as long as no decks have arrived; 1 is the
  // only number that gets 'game'.
  const header = (
    <>
      <LinearGradient colors={[look.color ?? first, second]} start={START} end={END} style={[fixed.panel, { paddingTop: top + 10 }]}>
        {look.image && !broken && (
          <>
            <Image source={look.image} contentFit="cover" cachePolicy="memory-disk" onError={() => setBroken(true)} style={StyleSheet.absoluteFill} />
            <LinearGradient colors={SCRIM} style={StyleSheet.absoluteFill} />
          </>
        )}
        <PressScale accessibilityLabel="Back" onPress={goBackToPlay} style={fixed.back}>
          <Icon name="chevron-left" size={25} color={C.white} />
        </PressScale>
        <View style={fixed.row}>
          <Emoji e={look.emoji ?? section.emoji} size={72} />
          <View style={fixed.words}>
            <Text {...fitLines(2)} role="heading" style={fixed.name}>
              {section.name}
            </Text>
            <Text {...dense} style={fixed.desc}>
              {section.desc}
            </Text>
            <Text {...dense} style={fixed.count}>
              {tickets.length} {tickets.length === 1 ? 'game' : 'games'}
            </Text>
          </View>
        </View>
      </LinearGradient>
      {mine && (
        <PressScale accessibilityLabel="Create a game with AI" onPress={() => pushOnce('/create-game')} style={fixed.create}>
          <LinearGradient colors={CREATE} start={START} end={END} style={fixed.createFace}>
            <Emoji e="✨" size={32} />
            <Text {...dense} style={fixed.createText}>
              Create a new game
            </Text>
            <Icon name="chevron-right" size={21} color={C.white} weight="bold" />
          </LinearGradient>
        </PressScale>
      )}
    </>
  );

  // Loading is asked first, so the hourglass wins even if an error is set as well. These words go
  // in the list's empty slot and are not meant to be seen beside tickets. The retry button needs
  // an error and no load under way.
  const [emoji, text] = loading
    ? ['⏳', 'Loading games…']
    : error
      ? ['📡', 'Could not load games. Check your connection and try again.']
      : ['🎲', mine ? 'No games yet. Make your first one!' : 'No community games yet. Make one and it can show up here.'];
  // With taps set to 'handled', a press on a button works at once while the keyboard is open,
  // instead of only closing it. The bottom inset is added to the padding, so that the last row can
  // scroll clear of the screen's edge.
  return (
    <FocusScreen statusBar="light">
      <RecyclingList
        data={tickets}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <DeckTicket ticket={item} />}
        ListHeaderComponent={header}
        ListEmptyComponent={
          <View style={styles.empty}>
            <Emoji e={emoji!} size={36} />
            <Text {...dense} style={styles.emptyText}>
              {text}
            </Text>
            {!loading && error && <Button3D label="Try again" onPress={() => void reload()} />}
          </View>
        }
        ListFooterComponent={<JoinDeckCode style={fixed.join} />}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom + 40 }}
      />
    </FocusScreen>
  );
}

/**
 * Styles without theme colours, made once; those that follow the theme are in useStyles.
 */
const fixed = StyleSheet.create({
  panel: { overflow: 'hidden', marginBottom: 14, paddingHorizontal: 16, paddingBottom: 18, borderBottomLeftRadius: 30, borderBottomRightRadius: 30 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: 'rgba(8,18,22,0.55)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 8 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  name: { fontFamily: F.display, fontSize: 27, lineHeight: 31, letterSpacing: -0.7, color: C.white },
  desc: { fontFamily: F.bold, fontSize: 14.5, lineHeight: 19, color: C.white },
  count: { fontFamily: F.black, fontSize: 13, lineHeight: 18, color: C.white },
  create: { marginHorizontal: 16, marginBottom: 14 },
  createFace: { minHeight: 66, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, borderRadius: 22 },
  createText: { flex: 1, fontFamily: F.display, fontSize: 19, lineHeight: 24, color: C.white },
  join: { marginHorizontal: 16, marginTop: 8 },
});

const useStyles = makeStyles((c) => ({
  empty: { alignItems: 'center', gap: 10, marginHorizontal: 16, marginBottom: 10, padding: 22, borderRadius: radius.lg, backgroundColor: c.surface },
  emptyText: { fontFamily: F.bold, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.text },
}));
