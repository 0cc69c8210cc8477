/*
 * Draws the screen before a match: the steps of the game, a line with players, rounds and seconds,
 * the powers, and the panels for settings and teams, above a footer with the start button. The
 * setup belongs to the parent: every edit leaves through onSetup as a complete new setup and comes
 * back as a prop. The round count and the lock on the start button are worked out afresh from it
 * on each render, so there is no second copy to keep in step.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { unitFor } from '@/core/play/pointsText';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { dense } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { C, F } from '@/ui/tokens';
import { FavouriteHeart } from '../catalogue/favourites/FavouriteHeart';
import { DECK_PALETTES } from '../catalogue/spec/cardFormats';
import type { GameSpec } from '../catalogue/spec/GameSpec';
import type { CinemaBrief } from './cinemaBrief';
import { CinemaPartySetup } from './CinemaPartySetup';
import { CinemaStage } from '@/games/shell/CinemaStage';
import { MatchHeader } from './MatchHeader';
import { filterByDifficulty, hasDifficultySpread, isSafeDeck } from './matchSettings';
import { defaultSteps, languageName, powerLine } from './matchWords';
import type { PartySetup } from './partySetup';
import { roundLimits } from './roundLimits';
import { SetupPanel } from './SetupPanel';

interface IntroStageProps {
  gameId: string;
  label: string;
  spec: GameSpec;
  setup: PartySetup;
  /**
   * Takes the whole setup, not a patch. Each caller below joins the half it changed with the half
   * it didn't, so a new round length keeps the teams and a new team name keeps the settings.
   */
  onSetup: (setup: PartySetup) => void;
  /**
   * Called with a size; the header asks for 30.
   */
  glyph?: (size: number) => ReactNode;
  /**
   * These come first, then the steps of the cinema brief, then the defaults for the game type. The
   * text of a step is its React key, so two steps in one list need different texts.
   */
  steps?: readonly { emoji: string; text: string }[];
  cinema?: CinemaBrief & { music: boolean };
  onStart: () => void;
  onLeave: () => void;
}

/** How it goes, who plays, and the button that starts it. */
export function IntroStage({ gameId, label, spec, setup, onSetup, glyph, cinema, steps, onStart, onLeave }: IntroStageProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Calm mode drops the entrance, so all steps stand there at once.
  const calm = useCalm();
  const { settings, teams } = setup;
  const { accent } = spec.theme;
  // Counts the cards left at the chosen difficulty. It feeds both the summary line and the upper
  // bound of SetupPanel, so the two follow a change of difficulty together.
  const playable = filterByDifficulty(spec.cards, settings.difficulty).length;
  // The summary shows what roundLimits makes of the wish and the playable cards, not
  // settings.rounds itself.
  const rounds = roundLimits(settings.rounds, playable).shown;
  // Locks the start only when safe mode is on and the deck isn't safe. As it is derived and not
  // stored, switching safe mode off in the settings frees the button on the next render.
  const tooSpicy = settings.safeMode && !isSafeDeck(spec.safety);
  const tagline = spec.deck?.tagline;

  // Handed to KeyboardScreen as its footer, apart from the children of the column. The bottom
  // inset is added here and the top inset around the header, so the outer view must not add either
  // again.
  const footer = (
    <View style={[styles.footer, { paddingBottom: bottom + 10 }]}>
      {tooSpicy && (
        <Text {...dense} style={styles.spicy}>
          This deck is spicy. Turn off safe mode to play it.
        </Text>
      )}
      <Button3D label={cinema ? 'Start the show ▶' : 'Start game ▶'} size="lg" disabled={tooSpicy} onPress={onStart} />
    </View>
  );

  // Steps enter one after another, 80 ms apart: the third has i = 2 and waits 160 ms. In the line
  // of powers the first space of each part becomes a non-breaking one: "A one · B two" keeps A
  // with "one" and B with "two", and the line can still break elsewhere. The tagline takes the
  // accent of the deck's palette, or yellow if the deck names none.
  return (
    <View style={styles.screen}>
      <View style={{ paddingTop: top }}>
        <MatchHeader title={label} mark={glyph?.(30)} onLeave={onLeave}>
          <FavouriteHeart gameKey={gameId} name={label} tone="glassDark" />
        </MatchHeader>
      </View>
      <KeyboardScreen footer={footer} contentContainerStyle={styles.column} showsVerticalScrollIndicator={false}>
        {cinema && <CinemaStage title={cinema.title} sub={cinema.sub} music={cinema.music} />}
        {!!tagline && (
          <Text {...dense} style={[styles.tagline, { color: spec.deck?.palette ? DECK_PALETTES[spec.deck.palette].accent : C.yellow }]}>
            {tagline}
          </Text>
        )}
        <View style={styles.how}>
          <Text {...dense} role="heading" style={styles.heading}>
            {cinema?.start ?? 'How to play'}
          </Text>
          <Text {...dense} style={styles.meta}>
            {`${spec.minPlayers}+ players · ${rounds} ${unitFor(rounds, 'rounds')} · ${settings.roundSeconds}s each · ${settings.teams} teams`}
          </Text>
        </View>
        {(steps ?? cinema?.steps ?? defaultSteps(spec.gameType)).map(({ emoji, text }, i) => (
          <Animated.View key={text} entering={calm ? undefined : FadeInDown.delay(80 * i)} style={styles.step}>
            <View style={[styles.number, { backgroundColor: accent }]}>
              <Text style={styles.digit}>{i + 1}</Text>
            </View>
            <Emoji e={emoji} size={24} />
            <Text {...dense} style={styles.text}>
              {text}
            </Text>
          </Animated.View>
        ))}
        <Text {...dense} style={styles.powers}>
          {/* No line ends with a power's mark. */}
          {powerLine(spec).replace(/(^| · )(\S+) /g, '$1$2\u00A0')}
        </Text>
        {cinema && <CinemaPartySetup maxRounds={spec.cards.length} current={settings} onChoose={(chosen) => onSetup({ settings: chosen, teams })} />}
        <SetupPanel
          settings={settings}
          teams={teams}
          accent={accent}
          maxRounds={playable}
          showDifficulty={hasDifficultySpread(spec)}
          languageLabel={languageName(spec.language)}
          onSettings={(changed) => onSetup({ settings: changed, teams })}
          onTeams={(changed) => onSetup({ settings, teams: changed })}
        />
      </KeyboardScreen>
    </View>
  );
}

/**
 * The text of a step has flex: 1, so a long one wraps beside its number and emoji instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  column: { gap: 14, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  tagline: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21 },
  how: { gap: 2 },
  heading: { fontFamily: F.display, fontSize: 22, lineHeight: 27, letterSpacing: -0.5, color: C.white },
  meta: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.78)' },
  step: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  number: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  digit: { fontFamily: F.black, fontSize: 13, color: C.ink },
  text: { flex: 1, fontFamily: F.bold, fontSize: 14.5, lineHeight: 20, color: C.white },
  powers: { padding: 12, overflow: 'hidden', borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.08)', fontFamily: F.bold, fontSize: 13, lineHeight: 19, color: C.white },
  footer: { gap: 6, paddingHorizontal: 16, paddingTop: 10, backgroundColor: 'rgba(10,18,21,0.92)' },
  spicy: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, textAlign: 'center', color: C.yellow },
});
