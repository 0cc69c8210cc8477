/*
 * Lets a player set up a Movie Auction and open a room for it, or join one by its code. The
 * choices live in this screen's state, start from the link's parameters and are passed to the
 * picker, which reports changes back. Creating and joining both go through the same room entry,
 * whose busy value also locks the host button. The gavel is driven by a counter that goes up on a
 * tap and again when a room has been created.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gavel } from '@/games/auction-kit/Gavel';
import { enter } from '@/games/rooms/entry/entrances';
import { useRoomEntry } from '@/games/rooms/entry/useRoomEntry';
import { JoinByCode } from '@/games/rooms/lobby/JoinByCode';
import { s } from '@/games/rooms/lobby/matte';
import { CinemaStage } from '@/games/shell/CinemaStage';
import { juice } from '@/motion/juice';
import { FocusScreen } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { KeyboardScreen } from '@/ui/keyboard';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { isMaIndustry, MA_BUDGET_DEFAULT, type MaIndustry, maBudget } from '../maMoney';
import { MovieAuctionApi } from '../MovieAuctionApi';
import { HeroPicker } from './HeroPicker';
import { MA } from './maLook';
import { MA_HOW } from './movieAuctionHow';

/**
 * The figures here are plain text and do not follow MA_SCORING, so a change to the scoring has to
 * be carried over by hand.
 */
const SCORING =
  'Every movie earns points for its verdict (Disaster 5 … All-Time Blockbuster 120), a box-office bonus, a curated score and a value bonus for buying cheap. Unspent budget earns a little too, plus collection bonuses (3 blockbusters, 2 all-time blockbusters, 5 hits, highest combined box office, best value buy). Verdicts and numbers stay hidden until the final reveal. Box-office figures are game data set by the Quipzy team, not official numbers.';

/** Where a room of the Movie Auction is opened or joined. */
export function MovieAuctionIntro() {
  // These are used as starting values only: the states below read them on the first render, and a
  // later change of the link does not overwrite what the player has picked.
  const link = useLocalSearchParams<{ industry?: string; actor?: string; budget?: string }>();
  // The glass header lies over the page, so its height is added to the top padding; without it the
  // stage would start underneath.
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  // The link is free text, so an industry that is not known falls back to tollywood.
  const [industry, setIndustry] = useState<MaIndustry>(isMaIndustry(link.industry) ? link.industry : 'tollywood');
  // A link gives only the hero's id. Until a tile is tapped the name stays null, and the button
  // reads CREATE ROOM instead of HOST with the name, though the room can already be created.
  const [hero, setHero] = useState<{ id: string; name: string | null } | null>(link.actor ? { id: link.actor, name: null } : null);
  // maBudget turns the text of the link into a purse; when it gives none, the default applies.
  const [budget, setBudget] = useState(maBudget(link.budget) ?? MA_BUDGET_DEFAULT);
  // A count, not a flag, so that two bangs in a row are two different values and the gavel can
  // tell them apart.
  const [slam, setSlam] = useState(0);
  const entry = useRoomEntry('movie-auction');
  // Names the action under way. Any value disables the host button, but only 'create' makes it
  // spin, so joining by code does not look like hosting.
  const { busy } = entry;

  // Without a hero this ends before the room entry is touched, so nothing is sent and busy stays
  // as it was.
  const create = () => {
    if (!hero) {
      haptic.warn();
      toast.info('Pick a hero first.', '🦸');
      return;
    }
    void entry.create(async () => {
      // If this call fails, the lines after it do not run: the gavel and the whoosh are kept for a
      // room that exists. The error passes on to entry.create.
      const room = await MovieAuctionApi.create({ budget, industry, actorId: hero.id });
      setSlam((times) => times + 1);
      juice.whoosh();
      // The room entry receives the new room as the outcome of the callback, so this return must
      // stay.
      return room;
    });
  };

  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <KeyboardScreen contentContainerStyle={[styles.page, { paddingTop: top + 8, paddingBottom: bottom + 32 }]}>
        <CinemaStage
          title="Build your blockbuster studio."
          sub="Pick a hero. Bid on films with play money. Reveal the strongest collection together."
          kicker="THE BOX OFFICE BATTLE"
          ticket="LIVE ROOM · 2–4 PLAYERS · PLAY MONEY"
        />
        <View style={styles.head}>
          <View style={styles.words}>
            <Animated.Text entering={enter(0)} maxFontSizeMultiplier={1.2} style={styles.kicker}>
              🎬 LIVE · 2–4 PLAYERS · PLAY MONEY
            </Animated.Text>
            <Animated.Text {...fitOne(0.7)} entering={enter(40)} accessibilityRole="header" style={styles.title}>
              Movie Auction.
            </Animated.Text>
          </View>
          <PressScale
            role="button"
            aria-label="Bang the gavel"
            feedback="boom"
            onPress={() => {
              // The gavel beside the title is a toy: it plays its sound and raises the counter,
              // with no effect on the room.
              sfx.play('stamp');
              setSlam((times) => times + 1);
            }}
          >
            <Gavel slam={slam} size={60} />
          </PressScale>
        </View>
        <Animated.Text entering={enter(80)} style={s.sub}>
          Box Office Battle. One hero, ten films, one budget. Outbid your friends for the hits, dodge the disasters. Best film collection wins.
        </Animated.Text>
        <Animated.View entering={enter(120)} accessible accessibilityLabel={`How to play: ${MA_HOW.map(([, text]) => text).join('. ')}`} style={s.howRow}>
          {MA_HOW.map(([emoji, text], i) => (
            <View key={text} aria-hidden style={[s.how, styles.step]}>
              <Text style={s.howStep}>{i + 1}</Text>
              <Text style={styles.emoji}>{emoji}</Text>
              <Text maxFontSizeMultiplier={1.3} style={s.howText}>
                {text}
              </Text>
            </View>
          ))}
        </Animated.View>
        <HeroPicker
          industry={industry}
          actorId={hero?.id ?? null}
          budget={budget}
          onIndustry={(next) => {
            // The hero belongs to the industry left behind. Were the id kept, a room could be
            // asked for with a pair that does not match, and such a room counts as having no hero.
            setIndustry(next);
            setHero(null);
          }}
          onActor={({ id, name }) => setHero({ id, name })}
          onBudget={setBudget}
        />
        <Button3D
          label={hero?.name ? `HOST · ${hero.name.toUpperCase()}` : 'CREATE ROOM'}
          tone="yellow"
          size="lg"
          loading={busy === 'create'}
          disabled={busy !== null}
          onPress={create}
          style={styles.create}
        />
        <PressScale role="button" onPress={() => void sheet.alert('How scoring works', SCORING)} style={styles.link}>
          <Text style={styles.linkText}>How scoring works ›</Text>
        </PressScale>
        <JoinByCode busy={busy} onJoin={(code) => entry.join(code, MovieAuctionApi.join)} fieldStyle={styles.field} />
        <Text style={s.foot}>🛡️ Play money only: nothing to buy, nothing to withdraw. Box-office numbers are configured game data.</Text>
      </KeyboardScreen>
      <GlassHeader tone="dark" title="Movie Auction" subtitle="Box Office Battle" />
    </FocusScreen>
  );
}

/**
 * The words beside the gavel may shrink below their natural width, which lets the title scale down
 * to fit on one line instead of pushing the gavel off the edge.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: MA.bg },
  page: { paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 16 },
  words: { flex: 1, minWidth: 0 },
  kicker: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 0.9, color: MA.gold },
  title: { fontFamily: F.display, fontSize: 36, lineHeight: 42, letterSpacing: -1, color: '#FFFFFF' },
  step: { borderColor: MA.line, backgroundColor: MA.card },
  emoji: { fontSize: 20 },
  create: { marginTop: 20 },
  link: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  linkText: { fontFamily: F.heavy, fontSize: 14, color: MA.gold },
  field: { backgroundColor: MA.card },
});
