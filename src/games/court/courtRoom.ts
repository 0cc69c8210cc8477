import { findBannedTerms } from '@/core/bannedTerms';
import { textSeed } from '@/core/chance';
import { fitting, flag, line, maybe, oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Player, Table } from '../rooms/LiveGame';
import { type CourtCard, ROAST_COURT_CASES, ROAST_EVIDENCE, ROAST_EXCUSES } from './courtDecks';
import type { CourtHistoryEntry, CourtPlay, CourtRoom, CourtRuling } from './courtRecords';
import {
  assignCourtRoles,
  canGavel,
  canVote,
  COURT_CARDS_PER_HAND,
  COURT_MAX_AUDIENCE,
  COURT_MAX_SEATS,
  COURT_MAX_SWAPS,
  COURT_MIN_PLAYERS,
  COURT_PHASE_SECS,
  COURT_THROW_EMOJI,
  COURT_THROWS,
  type CourtPhase,
  type CourtRoles,
  type CourtVote,
  courtProtectedHit,
  COWARD_PUNISHMENT,
  dealCourtHands,
  defenseTeam,
  findPunishment,
  isCoward,
  isTrialPhase,
  nextCourtPhase,
  pickAccused,
  pickNewJudge,
  promoteJudge,
  punishedFor,
  randomCase,
  roleOf,
  scoreCourt,
  suggestPunishment,
  tallyCourt,
} from './courtRules';

/** One trial. The next one in the same court goes on from it. */
export interface CourtMatch extends Match {
  phase: Exclude<CourtPhase, 'lobby' | 'done'> | 'final';
  trial: number;
  endsAt: number;
  names: Record<string, string>;
  judge: string;
  /** Whether they filed the case themselves. */
  onTime: boolean;
  case: CourtRoom['case'] | null;
  accused: string | null;
  declined: string[];
  roles: CourtRoles | null;
  hands: Record<string, string[]>;
  played: CourtPlay[];
  statement: string | null;
  votes: Record<string, CourtVote>;
  ruling: Omit<CourtRuling, 'swapsLeft'> | null;
  /** Cards that these people have met lately, and cases. */
  heard: string[];
  tried: string[];
  points: Record<string, number>;
  history: CourtHistoryEntry[];
  notice: string | null;
  /** When each last threw something; changed in place. */
  thrown: Record<string, number>;
}

/** The group whose court it is: chosen when it opens, and never after that. */
export const courtSettings = { channelId: { ...line(60), fixed: true as const } };

const caseId = fitting<string>(ROAST_COURT_CASES[0]!.id, (value) => ROAST_COURT_CASES.some(({ id }) => id === value));
export const courtFrames = {
  /** A card of the deck, or a crime in the judge's own words. */
  file: { caseId: maybe(caseId), text: maybe(line(100)), target: line(60) },
  consent: { ok: flag },
  play: { cardId: line(40) },
  statement: { text: line(140) },
  vote: { guilty: flag, meter: whole(1, 5) },
  gavel: {},
  throw: { e: oneOf(...COURT_THROWS) },
  swap: {},
  waive: {},
  /** The judge has heard enough. */
  next: {},
};

type At = Table<Values<typeof courtSettings>>;

/** How often the court looks who is still there. */
const LOOK_MS = 5000;
/** To read what was said last, and several cards that came at once. */
const AFTER_MS = 4000;
const CARDS_MS = 8000;
/** Nobody throws faster than a hand. */
const THROW_MS = 150;
const HISTORY = 10;
/** Half of the cases stay in the draw. */
const TRIED = ROAST_COURT_CASES.length / 2;
/** A few trials’ worth: each deck keeps enough others for every hand. */
const HEARD = 30;
const FACES = ['🦁', '🐯', '🐼', '🐸', '🦊', '🐵', '🐨', '🐙', '🦉', '🐷', '🐮', '🐰'];
const faceOf = (id: string) => FACES[textSeed(id) % FACES.length]!;

const idsOf = (players: readonly Player[]) => players.map(({ id }) => id);
const isHere = ({ players }: At, id: string) => players.some((player) => player.id === id && !player.away);
/** Time in which nobody was there doesn't count, and whoever has left for good has always been gone. */
function goneSince({ players }: At, id: string): number | null | undefined {
  const player = players.find((one) => one.id === id);
  return player ? player.since : 0;
}
/** Also of those who have left. */
const nameOf = ({ names }: CourtMatch, id: string) => names[id] ?? 'Somebody';

function enter(state: CourtMatch, phase: CourtMatch['phase'], at: At): CourtMatch {
  const endsAt = phase === 'final' ? 0 : at.now + COURT_PHASE_SECS[phase] * 1000;
  return { ...state, phase, turn: state.turn + 1, endsAt, due: phase === 'final' ? null : Math.min(endsAt, at.now + LOOK_MS) };
}

/** Ends a phase early, when everybody has done their part. */
function soon(state: CourtMatch, { now }: At, after = AFTER_MS): CourtMatch {
  const endsAt = Math.min(state.endsAt, now + after);
  return { ...state, endsAt, due: Math.min(state.due ?? endsAt, endsAt) };
}

/** It is read out to everybody, and a case even in the group's chat. */
function mayBeSaid(text: string, at: At): void {
  if (findBannedTerms(text).length) at.refuse('That breaks our community rules. Put it another way.');
}

function summon(state: CourtMatch, accused: string, at: At): CourtMatch {
  return enter({ ...state, accused, notice: null }, 'consent', at);
}

/** Whether somebody is left whom the judge may accuse. */
const hasSuspect = ({ judge, declined }: CourtMatch, { players }: At) => players.some(({ id }) => id !== judge && !declined.includes(id));
const askAnew = { declined: [], notice: 'Nobody said yes. A new judge may ask again, nicely.' };

/** The gavel moves on to the next one whose phone is here. */
function judgeAfter({ judge }: CourtMatch, { players }: At): string {
  const seat = players.findIndex(({ id }) => id === judge) + 1;
  const others = [...players.slice(seat), ...players.slice(0, seat)];
  return (others.find(({ away }) => !away) ?? others[0]!).id;
}

/** The judge needs another accused. When nobody is left who hasn't said no, the bench moves on and everybody may be asked again. */
function fileAgain(state: CourtMatch, at: At, notice: string | null): CourtMatch {
  if (hasSuspect(state, at)) return enter({ ...state, accused: null, notice }, 'filing', at);
  return enter({ ...state, ...askAnew, accused: null, judge: judgeAfter(state, at), onTime: false }, 'filing', at);
}

/** Silence is a no as well: nobody stands trial who hasn't agreed. */
function refuseTrial(state: CourtMatch, at: At, how = 'said no'): CourtMatch {
  const accused = state.accused!;
  return fileAgain({ ...state, declined: [...state.declined, accused] }, at, `${nameOf(state, accused)} ${how}. Then who was it?`);
}

const without = (deck: readonly CourtCard[], heard: readonly string[]) => deck.filter(({ id }) => !heard.includes(id));

/** Whoever joins a bench in the middle of the trial gets cards too; the others keep theirs, and a judge has none. */
const handsFor = (roles: CourtRoles, { hands, heard }: CourtMatch, { chance }: At): CourtMatch['hands'] => ({
  ...dealCourtHands(roles.prosecutors, without(ROAST_EVIDENCE, heard), COURT_CARDS_PER_HAND, chance.next),
  ...dealCourtHands(defenseTeam(roles), without(ROAST_EXCUSES, heard), COURT_CARDS_PER_HAND, chance.next),
  ...hands,
  [roles.judge]: [],
});

function open(state: CourtMatch, at: At): CourtMatch {
  const roles = assignCourtRoles(idsOf(at.players), state.judge, state.accused!, at.chance.next);
  if (!roles) return refuseTrial(state, at);
  return enter({ ...state, roles, hands: handsFor(roles, state, at) }, 'evidence', at);
}

function rule(state: CourtMatch, at: At, reason: CourtRuling['reason']): CourtMatch {
  const roles = state.roles!;
  const verdict = reason === 'coward' ? 'guilty' : tallyCourt(state.votes).verdict;
  const points = scoreCourt(roles, state.votes, verdict, state.onTime);
  const punishment = reason === 'coward' ? COWARD_PUNISHMENT : suggestPunishment(at.chance.next, state.heard.findLast(findPunishment));
  const total = { ...state.points };
  for (const [id, more] of Object.entries(points)) total[id] = (total[id] ?? 0) + more;
  const entry = { caseText: state.case!.text, accusedName: nameOf(state, roles.accused), verdict, reason, at: at.now };
  return enter(
    {
      ...state,
      points: total,
      ruling: { verdict, reason, punishedId: punishedFor(roles, verdict), punishment, skipped: false, swaps: 0, points },
      history: [entry, ...state.history].slice(0, HISTORY),
    },
    'verdict',
    at,
  );
}

/** The clock has run out, or the judge goes on. */
function goOn(state: CourtMatch, at: At): CourtMatch {
  const { chance, players } = at;
  switch (state.phase) {
    case 'filing': {
      const accused = pickAccused(idsOf(players), state.judge, state.declined, chance.next);
      if (!accused) return fileAgain(state, at, null);
      const drawn = state.case ?? { ...randomCase(chance.next, state.tried), custom: false };
      return summon({ ...state, case: drawn, onTime: false }, accused, at);
    }
    case 'consent':
      return refuseTrial(state, at, "didn't answer");
    case 'vote':
      return rule(state, at, 'vote');
    case 'verdict':
      return enter(state, 'final', at);
    default:
      return enter(state, nextCourtPhase(state.phase) as CourtMatch['phase'], at);
  }
}

/** Somebody else takes the bench. */
function replaceJudge(state: CourtMatch, at: At): CourtMatch {
  const judge = state.roles
    ? pickNewJudge(state.roles, (id) => isHere(at, id))
    : idsOf(at.players).find((id) => id !== state.judge && id !== state.accused && isHere(at, id));
  if (!judge) return state;
  at.tell({ type: 'judge', id: judge });
  const next = { ...state, judge, onTime: false };
  // Filing takes the new judge as long as anybody.
  if (state.phase === 'filing') return enter(hasSuspect(next, at) ? next : { ...next, ...askAnew }, 'filing', at);
  if (!state.roles) return next;
  const roles = promoteJudge(state.roles, judge);
  return { ...next, roles, hands: handsFor(roles, state, at) };
}

/** Nobody waits for cards or votes of those who are away. */
function unlessAwaited(state: CourtMatch, at: At): CourtMatch {
  const { phase, roles, hands, votes } = state;
  if (phase === 'filing') return hasSuspect(state, at) ? state : fileAgain(state, at, null);
  if (phase === 'vote') {
    const here = [...idsOf(at.players.filter(({ away }) => !away)), ...(at.watchers ?? [])];
    return here.every((id) => votes[id] || !canVote(roles, id, true)) ? soon(state, at) : state;
  }
  if (phase !== 'evidence' && phase !== 'defense') return state;
  const team = phase === 'evidence' ? roles!.prosecutors : defenseTeam(roles!);
  return team.every((id) => !hands[id]?.length || !isHere(at, id)) ? soon(state, at, CARDS_MS) : state;
}

/** Whoever is left without a defender takes over, with cards of their own. */
function withoutDefender(state: CourtMatch, who: string, at: At): CourtMatch {
  if ((state.phase !== 'evidence' && state.phase !== 'defense') || !state.hands[who]?.length || !state.roles!.defenders.includes(who)) return state;
  const roles = { ...state.roles!, defenders: state.roles!.defenders.filter((id) => id !== who) };
  return { ...state, roles, hands: handsFor(roles, state, at) };
}

/** Once the whole jury has gone, the judge votes. */
function withoutJury(state: CourtMatch, { players }: At): CourtMatch {
  if (!state.roles || state.roles.jury.some((juror) => players.some(({ id }) => id === juror))) return state;
  return { ...state, roles: { ...state.roles, jury: [] } };
}

/** Looks after those without whom no trial goes on. */
function lookRound(state: CourtMatch, at: At): CourtMatch {
  const { accused, judge, phase } = state;
  if (accused && isCoward(phase, isHere(at, accused), goneSince(at, accused), at.now)) {
    at.tell({ type: 'coward' });
    return rule(state, at, 'coward');
  }
  return phase !== 'verdict' && at.now - (goneSince(at, judge) ?? at.now) >= LOOK_MS * 4 ? replaceJudge(state, at) : state;
}

/** What this trial alone brought. */
const scores = ({ points, ruling }: CourtMatch) => Object.keys(points).map((id) => ({ id, score: ruling?.points[id] ?? 0 })).sort((a, b) => b.score - a.score);

const seated = (players: readonly Player[], points: Record<string, number> = {}, declined: readonly string[] = []) =>
  players.map(({ id }) => ({ id, emoji: faceOf(id), seat: true, okToTry: !declined.includes(id), score: points[id] ?? 0 }));

export const courtRoom: LiveGame<{ state: CourtMatch; frames: typeof courtFrames; settings: typeof courtSettings }> = {
  players: [COURT_MIN_PLAYERS, COURT_MAX_SEATS],
  audience: COURT_MAX_AUDIENCE,
  audienceSays: ['vote', 'throw'],
  hosted: true,
  settings: courtSettings,
  frames: courtFrames,

  start(at, last) {
    const ids = idsOf(at.players);
    const judge = last ? judgeAfter(last, at) : ids.includes(at.hostId) ? at.hostId : ids[0]!;
    const points = Object.fromEntries(ids.map((id) => [id, last?.points[id] ?? 0]));
    const seen = [...at.seen];
    const state: CourtMatch = {
      phase: 'filing',
      turn: last?.turn ?? 0,
      due: null,
      trial: (last?.trial ?? 0) + 1,
      endsAt: 0,
      names: Object.fromEntries(at.players.map(({ id, name }) => [id, name])),
      judge,
      onTime: false,
      case: null,
      accused: null,
      declined: [],
      roles: null,
      hands: {},
      played: [],
      statement: null,
      votes: {},
      ruling: null,
      heard: seen.slice(-HEARD),
      tried: seen.filter((id) => ROAST_COURT_CASES.some((known) => known.id === id)).slice(-TRIED),
      points,
      history: last?.history ?? [],
      notice: null,
      thrown: {},
    };
    return enter(state, 'filing', at);
  },

  act: {
    file(state, { who, caseId: id, text, target }, at) {
      if (state.phase !== 'filing' || who !== state.judge) return state;
      if (target === who || !at.players.some((player) => player.id === target)) return state;
      if (state.declined.includes(target)) return at.refuse(`${nameOf(state, target)} has said no already.`);
      const hit = text && courtProtectedHit(text);
      if (hit) return at.refuse(`Nobody goes on trial for “${hit}”. Accuse them of something they did.`);
      if (text) mayBeSaid(text, at);
      const card = ROAST_COURT_CASES.find((known) => known.id === id);
      if (!text && !card) return state;
      const filed = text ? { id: null, text, crimeLevel: 1, custom: true } : { id: card!.id, text: card!.text, crimeLevel: card!.crimeLevel, custom: false };
      return summon({ ...state, case: filed, onTime: true }, target, at);
    },
    consent(state, { who, ok }, at) {
      if (state.phase !== 'consent' || who !== state.accused) return state;
      return ok ? open(state, at) : refuseTrial(state, at);
    },
    play(state, { who, cardId }, at) {
      const hand = state.hands[who] ?? [];
      const role = roleOf(state.roles, who);
      const kind = role === 'prosecutor' ? 'evidence' : 'excuse';
      if (state.phase !== (kind === 'evidence' ? 'evidence' : 'defense') || !hand.includes(cardId)) return state;
      const hands = { ...state.hands, [who]: hand.filter((id) => id !== cardId) };
      const next = { ...state, hands, played: [...state.played, { by: who, kind, cardId, at: at.now } as const] };
      at.tell({ type: 'card' });
      return unlessAwaited(next, at);
    },
    statement(state, { who, text }, at) {
      // Who was cut short is still heard while the jury votes.
      const late = state.phase === 'vote';
      if ((state.phase !== 'statement' && !late) || who !== state.accused || state.statement) return state;
      const hit = courtProtectedHit(text);
      if (hit) return at.refuse(`Leave “${hit}” out of it.`);
      mayBeSaid(text, at);
      const next = { ...state, statement: text };
      return late ? next : soon(next, at);
    },
    vote(state, { who, guilty, meter }, at) {
      if (state.phase !== 'vote' || !canVote(state.roles, who, true)) return state;
      // Whoever votes has played, with or without a seat.
      return unlessAwaited({ ...state, points: { [who]: 0, ...state.points }, votes: { ...state.votes, [who]: { guilty, meter } } }, at);
    },
    gavel(state, { who }, { tell }) {
      if (who === state.judge && canGavel(state.phase)) tell({ type: 'gavel' });
      return state;
    },
    throw(state, { who, e }, { tell, now, chance }) {
      if (!isTrialPhase(state.phase) || who === state.accused || now - (state.thrown[who] ?? 0) < THROW_MS) return state;
      state.thrown[who] = now;
      tell({ type: 'throw', e: COURT_THROW_EMOJI[e], id: `${now}-${chance.below(1e6)}`, from: who });
      return state;
    },
    swap(state, { who }, at) {
      const { ruling } = state;
      const may = who === state.judge || who === ruling?.punishedId;
      if (state.phase !== 'verdict' || !ruling?.punishment || !may || ruling.reason === 'coward' || ruling.skipped || ruling.swaps >= COURT_MAX_SWAPS) return state;
      return { ...state, ruling: { ...ruling, swaps: ruling.swaps + 1, punishment: suggestPunishment(at.chance.next, ruling.punishment.id) } };
    },
    /** A punishment is an offer. */
    waive(state, { who }) {
      const { ruling } = state;
      if (state.phase !== 'verdict' || who !== ruling?.punishedId || ruling.skipped) return state;
      return { ...state, ruling: { ...ruling, skipped: true } };
    },
    next: (state, { who }, at) => (who === state.judge && isTrialPhase(state.phase) ? goOn(state, at) : state),
  },

  tick(state, at) {
    // The host may call for the next step before its time.
    if (at.now < state.due! || at.now >= state.endsAt) return goOn(state, at);
    const next = unlessAwaited(lookRound(state, at), at);
    return next.phase === state.phase ? { ...next, due: Math.min(next.endsAt, at.now + LOOK_MS) } : next;
  },

  leave(state, who, at) {
    if (state.phase === 'verdict') return state;
    if (who === state.accused && state.roles) {
      at.tell({ type: 'coward' });
      return rule(state, at, 'coward');
    }
    if (who === state.accused) return refuseTrial(state, at, 'left');
    return unlessAwaited(who === state.judge ? replaceJudge(state, at) : withoutJury(withoutDefender(state, who, at), at), at);
  },
  silent: (state, at) => (state.phase === 'filing' ? state : unlessAwaited(state, at)),

  view(state, who, { players, settings }) {
    const { phase, trial, endsAt, due, accused, declined, roles, hands, played, statement, votes, ruling, points, history, tried, notice, judge } = state;
    const { guilty, notGuilty, total, meter } = tallyCourt(votes);
    return {
      phase: phase === 'final' ? 'done' : phase,
      channelId: settings.channelId,
      // A room that was empty gives whoever returns a moment more.
      phaseEndsAt: Math.max(endsAt, due ?? 0),
      phaseSecs: phase === 'final' ? 0 : COURT_PHASE_SECS[phase],
      trial,
      judge,
      case: state.case,
      target: accused,
      accused,
      declined,
      roles,
      myRole: roleOf(roles, who),
      myHand: hands[who] ?? [],
      canVote: phase === 'vote' && canVote(roles, who, true),
      played,
      statement,
      votes: { count: total, guilty, notGuilty, meter, mine: votes[who] ?? null },
      verdict: ruling && { ...ruling, swapsLeft: ruling.reason === 'coward' ? 0 : COURT_MAX_SWAPS - ruling.swaps },
      players: seated(players, points, declined),
      history,
      tried,
      // "You said no."
      notice: declined.at(-1) === who ? (notice?.replace(nameOf(state, who), 'You') ?? null) : notice,
    };
  },

  scores,
  /** Once the verdict is told, whoever goes takes nothing from anybody, and keeps what they earned. */
  settled: ({ ruling, votes }) => (ruling ? Object.keys({ ...ruling.points, ...votes }) : []),
  dealt: ({ case: filed, played, ruling }) => [filed?.id, ...played.map(({ cardId }) => cardId), ruling?.punishment?.id].flatMap((id) => id ?? []),
  lobby: ({ channelId }, players, last) => ({ channelId, maxSeats: COURT_MAX_SEATS, players: seated(players, last?.points), history: last?.history ?? [] }),

  /** Files the first case that comes, always agrees, and votes as the cards fall. */
  bot({ phase, judge, accused, myRole: role, myHand, votes, statement, declined, played, tried, canVote: may }, who, { chance, players }) {
    if (phase === 'filing' && who === judge) {
      const target = pickAccused(idsOf(players), who, declined, chance.next);
      return target ? { type: 'file', caseId: randomCase(chance.next, tried).id, target } : null;
    }
    if (phase === 'consent' && who === accused) return { type: 'consent', ok: true };
    const plays = (phase === 'evidence' && role === 'prosecutor') || (phase === 'defense' && (role === 'defender' || role === 'accused'));
    if (plays && myHand.length) return chance.next() < 0.4 ? { type: 'play', cardId: myHand[0] } : null;
    if (phase === 'statement' && who === accused && !statement) return { type: 'statement', text: chance.pick(PLEAS) };
    if (phase === 'vote' && may && !votes.mine) return { type: 'vote', guilty: chance.next() < 0.4 + 0.05 * played.length, meter: 1 + chance.below(5) };
    return isTrialPhase(phase) && who !== accused && chance.next() < 0.15 ? { type: 'throw', e: chance.pick(COURT_THROWS) } : null;
  },
};

const PLEAS = [
  'I would do it again, but quieter.',
  'My only witness is asleep.',
  'Ask anybody. Not him, though.',
  'I was hungry, Your Honour.',
  'In my defence, nobody was looking.',
  'I blame the Wi-Fi.',
];
