/*
 * Runs one evening of a team game, from setup through the turns to the winner card. The route's id
 * selects a catalogue game, and `Night` holds the match, the deck position, the stage and the
 * marks of the current turn. Each turn goes from hand-over to playing to summary, and its marks
 * reach the score only when the summary is closed. A match under way is autosaved in a form that
 * can be resumed at a hand-over. The deck outlives the match, so a rematch in the same language
 * goes on where the last one stopped.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isRecord } from '@/core/records/readers';
import { Api } from '@/core/rest/Api';
import { FocusScreen } from '@/ui/activity';
import { toast } from '@/ui/layers/toastStore';
import { FavouriteHeart } from '../catalogue/favourites/FavouriteHeart';
import { TOGETHER_GAMES, type TogetherGame as Game } from '../catalogue/togetherGames';
import { MatchHeader } from '../pass-the-phone/MatchHeader';
import { GameIllustration } from '../play/art/GameIllustration';
import { goBackToPlay } from '../play/grid/goBackToPlay';
import { RemovedGame } from '../play/grid/RemovedGame';
import { RoomBackdrop } from '../rooms/lobby/RoomBackdrop';
import { useGameExitGuard } from '../rooms/exit/useGameExitGuard';
import { useAutoSave, useRestored, useResumePause } from '../saves/saveHooks';
import { PausedOverlay } from '@/games/shell/PausedOverlay';
import { applyTurn, deckCards, stageCards, type StageCard } from './deal';
import { HeadsUpStage } from './HeadsUpStage';
import { howToPlay } from './how';
import type { LangPick } from './langPacks';
import { readLangPick, writeLangPick } from './langPick';
import { teamColor } from './teamColors';
import { TeamWinnerCard } from './TeamWinnerCard';
import { createTeamMatch, DEFAULT_TEAM_NAMES, isMatchOver, playingTeam, type TeamMark, type TeamMatch, totalTurns } from './teamMatch';
import { TeamSetup, type TeamWish } from './TeamSetup';
import { HandOver, TurnSummary } from './TurnCards';

/** A match under way, with the deck that it is dealt from: no card comes back before all were used. */
interface Running {
  match: TeamMatch;
  lang?: LangPick;
  cards: readonly StageCard[];
  /**
   * Index into `cards` of the first card for the coming turn. It stays put while a turn is played
   * and wraps round at the end of the deck.
   */
  next: number;
  /** Nobody wants another turn. */
  ended?: boolean;
}

/**
 * Checks only the outline of a save before casting it. The deck must not be empty, because `next`
 * is taken modulo its length and would become NaN.
 */
const savedIn = (state: unknown): Running | null => (isRecord(state) && isRecord(state.match) && Array.isArray(state.cards) && state.cards.length > 0 ? (state as unknown as Running) : null);

type Stage = 'hand' | 'turn' | 'summary';

/** What is kept: a turn that was cut short is played anew with other cards, and one that is over counts. */
function toKeep(running: Running, stage: Stage, marks: readonly TeamMark[]): Running {
  // The stage itself is not saved, and a restored match starts at `hand`. A summary therefore has
  // to be scored into the kept copy, while the live match stays unscored so that marks can still
  // be flipped.
  const { match, cards, next } = running;
  if (stage === 'summary') return { ...running, match: applyTurn(match, marks) };
  // Skips one card for each mark and one more for the card on show. With 60 cards, `next` at 58
  // and three marks, the kept position is 62 % 60 = 2.
  return stage === 'turn' ? { ...running, next: (next + marks.length + 1) % cards.length } : running;
}

const newCards = async ({ deck, forehead }: Game, lang: LangPick): Promise<readonly StageCard[]> =>
  stageCards(await deckCards(deck, lang), forehead, deck, Math.floor(Math.random() * 2 ** 31), Date.now());

/** Two to six teams, one phone. */
export function TogetherGame() {
  const { game: id } = useLocalSearchParams<{ game: string }>();
  const game = TOGETHER_GAMES.find((each) => each.id === id);
  // The key remounts `Night` when the id changes, so no match, marks or wish carry over from one
  // game to another.
  return game ? <Night key={game.id} game={game} /> : <RemovedGame />;
}

function Night({ game }: { game: Game }) {
  const { top } = useSafeAreaInsets();
  const { id, name, emoji, deck, forehead } = game;
  const saveKey = `together:${id}`;
  const restored = savedIn(useRestored(saveKey)?.state);
  // The restored save is only the initial value; later renders compute `restored` again, but this
  // state no longer follows it.
  const [running, setRunning] = useState<Running | null>(restored);
  // The match last left for a new setup, kept for its deck and its position in it.
  const [left, setLeft] = useState<Running | null>(null);
  const [stage, setStage] = useState<Stage>('hand');
  const [marks, setMarks] = useState<readonly TeamMark[]>([]);
  const [asking, setAsking] = useState(false);
  const [away, setAway] = useResumePause(stage === 'turn');
  // The spread comes last, so the settings of a restored match win over the defaults. Without a
  // save it adds nothing.
  const [wish, setWish] = useState<TeamWish>(() => ({ teams: DEFAULT_TEAM_NAMES.slice(0, 2), seconds: 60, roundsPerTeam: 3, lang: readLangPick(deck), ...restored?.match.config }));
  // A match ends when its turns are used up or when the players stop it early at a hand-over.
  const over = !!running && (running.ended || isMatchOver(running.match));
  const playing = !!running && !over;
  useAutoSave(saveKey, { route: `/together/${id}`, title: name, emoji }, playing ? toKeep(running, stage, marks) : null);
  const leave = useGameExitGuard('saved', playing, { saveKey, onAsk: setAsking, leave: goBackToPlay });

  const begin = async ({ teams, seconds, roundsPerTeam, lang }: TeamWish) => {
    // The next match of an evening goes on with the cards that are left.
    const pile = running?.lang === lang ? running : left?.lang === lang ? left : null;
    // A pile in the same language is reused with its position; otherwise a new deck is loaded and
    // shuffled. A failed load becomes null, and the return below leaves the current screen and
    // match as they were.
    const cards = pile?.cards ?? (await newCards(game, lang).catch(() => null));
    if (!cards) return toast.err('The cards didn’t load. Try again.');
    setMarks([]);
    setStage('hand');
    // Built from scratch rather than spread from the old match, so an earlier `ended` does not
    // carry over and finish the new match at once.
    setRunning({ match: createTeamMatch({ teams, seconds, roundsPerTeam }), lang, cards, next: pile?.next ?? 0 });
  };
  // An effect event reads the latest `running` without being a dependency, so the effect below
  // depends on `over` alone and does not report again whenever the match object changes.
  const report = useEffectEvent(() => {
    Api.gameComplete(id, running?.match.history.length ?? 0).catch(() => {
      // Offline the evening was just as good.
    });
  });
  useEffect(() => {
    if (over) report();
  }, [over]);
  const closeTurn = () => {
    if (!running) return;
    // `marks` is still this render's value, so clearing the state first does not empty the turn
    // that is scored two lines down.
    setMarks([]);
    setStage('hand');
    setRunning({ ...running, match: applyTurn(running.match, marks) });
  };

  if (running && over) {
    const newGame = () => {
      setLeft(running);
      setRunning(null);
    };
    // The config of the finished match overrides the wish, so a rematch keeps its teams, seconds
    // and rounds.
    return <TeamWinnerCard game={game} match={running.match} onPlayAgain={() => void begin({ ...wish, ...running.match.config })} onNewGame={newGame} />;
  }
  const { yes, no } = howToPlay(id);
  if (running && stage === 'turn') {
    // The deck is handed over rotated, so that the card at `next` comes first: with five cards and
    // `next` at 3, the order is 3, 4, 0, 1, 2.
    const { cards, next, match } = running;
    return (
      <FocusScreen statusBar="light">
        <HeadsUpStage
          cards={[...cards.slice(next), ...cards.slice(0, next)]}
          seconds={match.config.seconds}
          forehead={forehead}
          silent={deck === 'dumsharas' || deck === 'movie-en'}
          color={teamColor(playingTeam(match))}
          yes={yes}
          no={no}
          paused={asking || away}
          onMark={(mark) => setMarks((old) => [...old, mark])}
          onUndo={() =>
            setMarks((old) => {
              // Undo takes back the latest correct answer, not simply the latest mark: after
              // correct, pass, only the pass remains. With no correct mark the index is -1 and the
              // filter keeps everything.
              const last = old.findLastIndex(({ result }) => result === 'correct');
              return old.filter((_, i) => i !== last);
            })
          }
          onEnd={(shown) => {
            // The position moves on here, before the summary, so neither closing the turn nor
            // saving it there may advance it again.
            setRunning({ ...running, next: (next + shown) % cards.length });
            setStage('summary');
          }}
        />
        <PausedOverlay visible={away && !asking} onResume={() => setAway(false)} />
      </FocusScreen>
    );
  }
  // In the summary the match has not been closed yet, so `playingTeam` still names the team that
  // has just played, and the last turn is recognised by `turn + 1`.
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <RoomBackdrop lamp="#7A4A12" />
      <View style={{ paddingTop: top + 4 }}>
        <MatchHeader title={name} mark={running && <GameIllustration href={`/together/${id}`} emoji={emoji} size={30} />} onLeave={leave}>
          {!running && <FavouriteHeart gameKey={id} name={name} tone="glassDark" />}
        </MatchHeader>
      </View>
      {!running ? (
        <TeamSetup
          game={game}
          wish={wish}
          onStart={() => void begin(wish)}
          onChange={(change) => {
            // Only the language is stored for later games; the other choices live in this screen's
            // state until a match starts.
            if (change.lang) writeLangPick(change.lang);
            setWish((old) => ({ ...old, ...change }));
          }}
        />
      ) : stage === 'hand' ? (
        <HandOver
          match={running.match}
          gameId={id}
          onReady={() => setStage('turn')}
          onEnd={() => setRunning({ ...running, ended: true })}
        />
      ) : (
        <TurnSummary
          marks={marks}
          team={running.match.config.teams[playingTeam(running.match)]!}
          yes={yes}
          last={running.match.turn + 1 === totalTurns(running.match)}
          onFlip={(index) => setMarks(marks.map((mark, i) => (i === index ? { ...mark, result: mark.result === 'correct' ? 'pass' : 'correct' } : mark)))}
          onDone={closeTurn}
        />
      )}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: '#0A1215' } });
