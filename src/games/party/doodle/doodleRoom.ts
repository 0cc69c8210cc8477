/*
 * Runs the rules of the drawing game on the room's side. A turn goes from choose to draw to
 * reveal, and then to the next drawer, until no turn is left and the match is final. Frames from
 * players and the clock both end in the same few steps: nextTurn, draw and reveal. Most changes
 * return a new state, but the ink is changed in place and sent out as messages of its own. What
 * each player may know is decided in view, which hides the word from those who still guess.
 */
import { judgeDrawing, tellsWord, type Word } from '../../answers/drawNorm';
import { addInk, drawStrokeIds, type Segment, segmentField } from '../../ink/segments';
import { line } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { masked } from '../../rooms/masked';
import { allIn, holdsUp, plus, scores, seated, stillHere, turnsWithout, withNextUp } from '../../rooms/matchScores';
import { dropLetter, hide, type LetterHints, maskOf, speedPoints } from '../letterHints';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView, playedCards } from '../partyMatch';
import { CHOOSE_MS } from '../partyModes';

/** Words by how hard they are to draw. */
export type DoodleBank = readonly (readonly Word[])[];

interface DoodleMatch extends PartyMatch, LetterHints {
  /** Who draws, turn by turn. */
  drawers: string[];
  /** One of each grade is offered a turn. */
  offers: Word[][];
  /**
   * Null while the drawer chooses, set by draw, and kept through the reveal so that view can show
   * it.
   */
  word: Word | null;
  /**
   * Each word from the moment it is chosen, so a turn that is cut short counts as well.
   */
  drawn: string[];
  /** Added to in place: twenty times a second is too often for a new state. */
  ink: Segment[];
  /**
   * Ids in the order in which they found the word. The drawer is never among them.
   */
  guessed: string[];
}

type At = PartyTable<DoodleBank>;

const REVEAL_MS = 7000;
/**
 * Paid for each player who finds the word: three finders bring the drawer 75.
 */
const DRAWER_POINTS = 25;

const settings = partySettings('doodle');
const frames = { pick: { word: line(60) }, stroke: { s: segmentField }, undo: {}, clear: {}, guess: { text: line(40) }, sync: {} };

/**
 * Round counts from 1, the list from 0.
 */
const drawerOf = ({ drawers, round }: DoodleMatch) => drawers[round - 1]!;
/**
 * Players who join late lengthen the list of drawers but not the offers, so these wrap around:
 * with four offers, round 5 gets the first again.
 */
const offered = ({ offers, round }: DoodleMatch) => offers[(round - 1) % offers.length]!;
const draws = (state: DoodleMatch, who: string) => state.phase === 'draw' && drawerOf(state) === who;

/**
 * Had is the number of turns that are used up. If round 3 breaks off in choose while its drawer is
 * still in the room, it is 2, and the next turn is round 3 again; otherwise it is 3, and round 4
 * follows.
 */
function nextTurn(state: DoodleMatch, at: At): DoodleMatch {
  // Who has dropped out before they picked a word has yet to draw.
  const had = state.phase === 'choose' && at.players.some(({ id }) => id === drawerOf(state)) ? state.round - 1 : state.round;
  const drawers = withNextUp(state.drawers, had, at.players);
  if (!drawers) return { ...state, phase: 'final', due: null };
  // Round counts drawers, while turn steps at each new choose, draw and reveal.
  const turn = { drawers, round: had + 1, turn: state.turn + 1, due: at.now + CHOOSE_MS };
  return { ...state, ...turn, phase: 'choose', word: null, ink: [], guessed: [], gained: {} };
}

const draw = (state: DoodleMatch, word: Word, at: At): DoodleMatch => ({
  ...state,
  ...hide(word.w, at.settings.secs, at),
  phase: 'draw',
  turn: state.turn + 1,
  word,
  drawn: [...state.drawn, word.w],
});

const reveal = (state: DoodleMatch, { now }: At): DoodleMatch => ({ ...state, phase: 'reveal', turn: state.turn + 1, due: now + REVEAL_MS });
/**
 * The drawer is added to the finders because they know the word anyway; without that, a drawing
 * could never end early.
 */
const unlessAllKnow = (state: DoodleMatch, at: At) =>
  state.phase === 'draw' && allIn(at.players, [...state.guessed, drawerOf(state)]) ? reveal(state, at) : state;

/**
 * Before a word is chosen there is nothing to show, so the turn passes on. A drawing that has
 * begun ends with its reveal, and points already earned stay.
 */
const withoutDrawer = (state: DoodleMatch, at: At) =>
  state.phase === 'choose' ? nextTurn(state, at) : state.phase === 'draw' ? reveal(state, at) : state;

/** The drawer sees what they do at once; the others get the drawing anew. */
function redrawn(state: DoodleMatch, ink: Segment[], who: string, at: At): DoodleMatch {
  state.ink = ink;
  // Undo and clear take ink away, which a single added segment can't express, so the whole list
  // goes out.
  at.tell({ type: 'strokes', canvas: state.round, strokes: ink }, { except: who });
  return state;
}

export const doodleRoom: LiveGame<{ state: DoodleMatch; frames: typeof frames; settings: typeof settings; bank: DoodleBank }> = {
  players: [2, 10],
  hosted: true,
  settings,
  frames,

  start(at) {
    const ids = at.players.map(({ id }) => id);
    // The player list repeated once a round: a and b over two rounds draw a, b, a, b.
    const drawers = Array.from({ length: at.settings.rounds }, () => ids).flat();
    const grades = at.bank.map((words) => freshFirst(words, ({ w }) => w, at));
    // Turn i is offered word i of each grade, starting over where a grade has fewer words than
    // there are turns.
    const offers = drawers.map((_, i) => grades.map((words) => words[i % words.length]!));
    const hints = { endsAt: 0, drops: [], dropped: 0 };
    return nextTurn({ ...opening(at.players), ...hints, phase: 'choose', drawers, offers, word: null, drawn: [], ink: [], guessed: [] }, at);
  },

  act: {
    pick(state, { who, word }, at) {
      // Only the current drawer may pick, and only from this turn's offers; anything else leaves
      // the state as it was.
      const picked = state.phase === 'choose' && drawerOf(state) === who && offered(state).find(({ w }) => w === word);
      return picked ? draw(state, picked, at) : state;
    },

    stroke(state, { who, s }, at) {
      // The right to draw is tested first, because addInk already changes the ink. A segment that
      // it refuses isn't passed on to the others.
      if (!draws(state, who) || !addInk(state.ink, s!)) return state;
      at.tell({ type: 'stroke', canvas: state.round, s }, { except: who });
      return state;
    },
    undo(state, { who }, at) {
      // One stroke is many segments with the same id, and all of them go at once. On empty paper
      // there is no last id and nothing to remove.
      const last = drawStrokeIds(state.ink).at(-1);
      return draws(state, who) ? redrawn(state, state.ink.filter(({ id }) => id !== last), who, at) : state; // prettier-ignore
    },
    clear: (state, { who }, at) => (draws(state, who) ? redrawn(state, [], who, at) : state),
    sync(state, { who }, at) {
      // Goes only to whoever asked, with the ink as it stands now.
      at.tell({ type: 'strokes', canvas: state.round, strokes: state.ink }, { to: who });
      return state;
    },

    guess(state, { who, text }, at) {
      const drawer = drawerOf(state);
      // Whoever has found the word is ignored from then on, so nobody is paid twice for a turn.
      if (state.phase !== 'draw' || who === drawer || state.guessed.includes(who)) return state;
      const { name } = at.players.find(({ id }) => id === who)!;
      const verdict = judgeDrawing(text, state.word!, at.bank);
      // A near miss is told to the guesser alone, since it would help the others.
      if (verdict === 'close') at.tell({ type: 'close', text }, { to: who });
      if (verdict === 'wrong') at.tell({ type: 'chat', id: who, name, text: masked(text), correct: false });
      if (verdict !== 'correct') return state;
      // Carries no text, or the feed would give the word away.
      at.tell({ type: 'chat', id: who, name, correct: true });
      // The share of time that is left: 45 of 60 seconds gives 0.75.
      const points = speedPoints((state.endsAt - at.now) / (at.settings.secs * 1000));
      // Used on the turn's gains and on the match score alike, so the two can't drift apart.
      const pay = (all: Record<string, number>) => plus(plus(all, who, points), drawer, DRAWER_POINTS);
      return unlessAllKnow({ ...state, guessed: [...state.guessed, who], gained: pay(state.gained ?? {}), score: pay(state.score) }, at);
    },
  },

  tick(state, at) {
    // While a letter can still be dropped the drawing goes on; when dropLetter has nothing more to
    // give, time is up.
    if (state.phase === 'draw') return dropLetter(state, at.settings.secs, at.now) ?? reveal(state, at);
    const isHere = at.players.some(({ id, away }) => id === drawerOf(state) && !away);
    // A drawer who is here but hasn't chosen gets one of their offers by chance. One who is away
    // loses the go, and a finished reveal takes the same way to the next turn.
    return state.phase === 'choose' && isHere ? draw(state, at.chance.pick(offered(state)), at) : nextTurn(state, at);
  },

  /** Whoever comes in the middle draws once as well. Coming back brings no turn that they have had. */
  join(state, who, { settings: { rounds } }) {
    // True if a turn is still ahead of them, or if the list already holds as many of their turns
    // as there are rounds.
    const hasAll = state.drawers.slice(state.round).includes(who) || state.drawers.filter((id) => id === who).length >= rounds;
    return { ...seated(state, who), drawers: hasAll ? state.drawers : [...state.drawers, who] };
  },

  leave(state, who, at) {
    // Their later turns go first, so that nextTurn can't call on somebody who has left.
    const left = { ...state, drawers: turnsWithout(state.drawers, state.round, who) };
    return drawerOf(left) === who ? withoutDrawer(left, at) : unlessAllKnow(left, at);
  },
  silent(state, at) {
    if (holdsUp(at.players, drawerOf(state))) return withoutDrawer(state, at);
    // Where nobody has found it yet, there is time to come back.
    return state.guessed.length ? unlessAllKnow(state, at) : state;
  },

  view(state, who, at) {
    const { phase, round, drawers, drops, dropped, word, guessed, gained, endsAt } = state;
    const drawerId = drawerOf(state);
    // Drawer and finders know the word during the drawing, everybody from the reveal on. All
    // others get null and the mask.
    const knows = phase === 'reveal' || phase === 'final' || who === drawerId || guessed.includes(who);
    return {
      ...partyView(state, at),
      ...playedCards(state, state.drawn.map((w) => ({ prompt: w, answer: w }))),
      totalRounds: drawers.length,
      ...(phase === 'draw' && { endsAt: Math.max(endsAt, state.due!) }),
      doodle: {
        drawerId,
        turn: round,
        turns: drawers.length,
        choices: phase === 'choose' && who === drawerId ? offered(state).map(({ w }) => w) : [],
        word: knows ? (word?.w ?? null) : null,
        mask: word ? maskOf(word.w, drops.slice(0, dropped)).join(' ') : '',
        guessed: stillHere(guessed, at.players),
        gained: phase === 'draw' ? null : gained,
      },
    };
  },

  scores,
  // Words that were offered but not picked aren't in it.
  dealt: ({ drawn }) => drawn,
  lobby: partyLobby('doodle'),
  spoils(state, text) {
    // While the drawer chooses, every word on offer is secret, since any of them may be the one.
    // After the reveal nothing is.
    const secret = state.phase === 'choose' ? offered(state) : state.phase === 'draw' ? [state.word!] : [];
    return secret.some((word) => tellsWord(text, word));
  },

  /** Scribbles, or tries words that look like the hint. */
  bot({ phase, doodle }, who, { bank, chance }) {
    if (who === doodle.drawerId) {
      if (phase === 'choose') return { type: 'pick', word: chance.pick(doodle.choices as string[]) };
      const p = Array.from({ length: 16 }, () => 200 + chance.below(600));
      return phase === 'draw' ? { type: 'stroke', s: { id: chance.below(1e6), c: chance.below(7), w: 1, p } } : null;
    }
    if (phase !== 'draw' || doodle.guessed.includes(who) || chance.next() < 0.7) return null;
    const hint = Array.from(String(doodle.mask));
    const fits = (word: string) => word.length === hint.length && hint.every((char, i) => char === '_' || char === word[i]!.toUpperCase());
    const fitting = bank.flat().filter(({ w }) => fits(w));
    return fitting.length ? { type: 'guess', text: chance.pick(fitting).w } : null;
  },
};
