/*
 * Runs a match on one mutable state that ssNew makes and ssStep moves on. Within a step bots
 * choose, snakes move, wall and zone take their toll, heads are checked against other snakes,
 * survivors eat, food is topped up and the end is checked, each phase building on the one before.
 * events, foodAdded and foodRemoved hold the news of the last step and of any ssLeave after it, so
 * a caller must read them before the next step. Random draws here go through the state, so adding
 * or reordering one changes the match that a seed gives.
 */
import {
  type BotLevel,
  rand,
  type ShowdownSnake,
  type ShowdownState,
  SS_ARENA_R,
  SS_BOOST_MASS,
  SS_BOOST_SPEED,
  SS_FOOD_COLORS,
  SS_HZ,
  SS_MASS_CAP,
  SS_MASS_FLOOR,
  SS_SKINS,
  SS_SPACING,
  SS_SPEED,
  SS_START_MASS,
  SS_TICKS,
  ssFollow,
  ssFoodRadius,
  ssRadius,
  ssSegments,
  ssWrapAngle,
  ssZoneRadius,
  TAU,
} from './arena';
import { buildGrid, hitAt, ITEM } from './bodyGrid';
import { botThink, botThinks } from './showdownBot';

export interface ShowdownEntry {
  name: string;
  skin?: number;
  bot?: BotLevel;
}

const DT = 1 / SS_HZ;
const SPAWN_R = 868;
/**
 * The index is the level kept in a snake's bot field, and 0 means that no bot steers it.
 */
const LEVELS: readonly (BotLevel | undefined)[] = [undefined, 'easy', 'normal', 'hard'];

/**
 * Puts the same orb into the food and into the tick's news. Ids only count up, so a removed id
 * never comes back for another orb.
 */
function layOrb(state: ShowdownState, x: number, y: number, v: number): void {
  const orb = { id: state.nextFood++, x, y, v, c: Math.floor(rand(state) * SS_FOOD_COLORS.length) };
  state.food.push(orb);
  state.foodAdded.push(orb);
}

function spawnFood(state: ShowdownState): void {
  const angle = rand(state) * TAU;
  // The root spreads orbs evenly over the area; without it they would crowd the middle. A draw of
  // 0.25 lands halfway out, inside which lies a quarter of the disc.
  const far = Math.sqrt(rand(state)) * ssZoneRadius(state.tick) * 0.92;
  const luck = rand(state);
  // Of the orbs, 70% are worth 1, 23% are worth 2 and 7% are worth 3.
  layOrb(state, Math.cos(angle) * far, Math.sin(angle) * far, luck < 0.7 ? 1 : luck < 0.93 ? 2 : 3);
}

/**
 * Shrinks with the zone, but not below 35%: eight snakes get 336 orbs at first and 118 at the
 * least.
 */
const foodTarget = ({ snakes, tick }: ShowdownState): number =>
  Math.round((160 + 22 * snakes.length) * Math.max(0.35, ssZoneRadius(tick) / SS_ARENA_R));

/** The skin that was asked for, or the next one that nobody wears. */
function freeSkin(wanted: number | undefined, id: number, worn: ReadonlySet<number>): number {
  if (wanted !== undefined && SS_SKINS[wanted] && !worn.has(wanted)) return wanted;
  const all = SS_SKINS.length;
  for (let k = 0; k < all; k++) if (!worn.has((id + k) % all)) return (id + k) % all;
  // With more snakes than skins, skins have to repeat.
  return id % all;
}

/**
 * Sets the snakes evenly on a circle, facing the middle give or take 0.6. A snake's id is its
 * index in snakes, and the other functions look it up that way, so the array must never be
 * reordered or shortened.
 */
export function ssNew(seed: number, entries: readonly ShowdownEntry[]): ShowdownState {
  const state: ShowdownState = {
    tick: 0, seed: seed >>> 0, snakes: [], food: [], nextFood: 1, over: false, winner: -1, outOrder: [], startN: entries.length,
    events: [], foodAdded: [], foodRemoved: [], grid: null,
  }; // prettier-ignore
  const first = rand(state) * TAU;
  const worn = new Set<number>();
  for (const [id, { name, skin: wanted, bot }] of entries.entries()) {
    const angle = first + (id / entries.length) * TAU;
    const [x, y] = [Math.cos(angle) * SPAWN_R, Math.sin(angle) * SPAWN_R];
    const a = ssWrapAngle(angle + Math.PI + (rand(state) - 0.5) * 1.2);
    const skin = freeSkin(wanted, id, worn);
    worn.add(skin);
    const body: number[] = [];
    for (let j = 0; j < ssSegments(SS_START_MASS); j++) body.push(x - j * SS_SPACING * Math.cos(a), y - j * SS_SPACING * Math.sin(a));
    state.snakes.push({
      id, name, skin, bot: Math.max(0, LEVELS.indexOf(bot)), alive: true, x, y, a, ta: a, boost: false, mass: SS_START_MASS, body,
      kills: 0, diedTick: -1, killer: -1, cause: '', boostAcc: 0, tx: 0, ty: 0,
    }); // prettier-ignore
  }
  for (let left = foodTarget(state); left > 0; left--) spawnFood(state);
  // The first orbs are part of the opening state, not news of a tick.
  state.foodAdded = [];
  return state;
}

/** Where a snake wants to go, and whether it boosts. */
export function ssInput({ snakes }: ShowdownState, id: number, angle: number, boost: boolean): void {
  const snake = snakes[id];
  // An angle that isn't finite would turn the heading and then the position into NaN for good.
  if (!snake?.alive || !Number.isFinite(angle)) return;
  snake.ta = angle;
  snake.boost = boost;
}

/** Ends a snake; what it was bursts into orbs along its body. */
function kill(state: ShowdownState, snake: ShowdownSnake, killer: number, cause: ShowdownSnake['cause']): void {
  snake.alive = false;
  snake.boost = false;
  snake.diedTick = state.tick;
  snake.killer = killer;
  snake.cause = cause;
  // The order of these pushes decides the places of the dead, and the winner when nobody is left.
  state.outOrder.push(snake.id);
  const points = snake.body.length / 2;
  // One orb for every two body points, between 4 and 60, sharing about 70% of the mass. With 40
  // points and mass 100 that is 20 orbs of 70 / 20 = 3.5, rounded to 4.
  const count = Math.max(4, Math.min(60, Math.floor(points / 2)));
  const value = Math.min(6, Math.max(1, Math.round((0.7 * snake.mass) / count)));
  for (let i = 0; i < count; i++) {
    // Spreads the orbs from head to tail; doubling turns a point's number into the index of its x.
    const at = 2 * Math.min(points - 1, Math.floor((i / count) * points));
    const x = snake.body[at]! + (rand(state) - 0.5) * 18;
    layOrb(state, x, snake.body[at + 1]! + (rand(state) - 0.5) * 18, value);
  }
}

function move(state: ShowdownState, snake: ShowdownSnake): void {
  // Heavy snakes turn more slowly: at mass 700 it is 2.1 radians a second, half of the 4.2 that a
  // weightless one would have.
  const most = (4.2 / (1 + snake.mass / 700)) * DT;
  // Wrapping the difference makes the snake turn the shorter way round, also across ±π.
  const turn = Math.max(-most, Math.min(most, ssWrapAngle(snake.ta - snake.a)));
  snake.a = ssWrapAngle(snake.a + turn);
  const boosts = snake.boost && snake.mass > SS_BOOST_MASS;
  const way = (boosts ? SS_BOOST_SPEED : SS_SPEED) * DT;
  snake.x += Math.cos(snake.a) * way;
  snake.y += Math.sin(snake.a) * way;
  const { body } = snake;
  if (boosts) {
    snake.mass -= 0.35;
    snake.boostAcc += DT;
    // The count isn't reset when a boost stops, so short bursts add up to the same quarter of a
    // second.
    if (snake.boostAcc >= 0.25) {
      snake.boostAcc = 0;
      // This has to come before ssFollow, while the body still ends where the tail was.
      layOrb(state, body.at(-2)!, body.at(-1)!, 1);
    }
  }
  // The head is written first because the rest of the body is then drawn after it, at the length
  // that the new mass allows.
  body[0] = snake.x;
  body[1] = snake.y;
  ssFollow(body, ssSegments(snake.mass));
}

function holdInside(state: ShowdownState, snake: ShowdownSnake, zone: number): void {
  const far = Math.sqrt(snake.x * snake.x + snake.y * snake.y);
  // Half of the snake's radius must still fit inside, so a thick snake meets the wall a little
  // sooner.
  if (far > SS_ARENA_R - 0.5 * ssRadius(snake.mass)) return out(state, snake, 'wall');
  if (far <= zone) return;
  snake.mass -= 0.7;
  if (snake.mass <= SS_MASS_FLOOR) out(state, snake, 'zone');
}

/**
 * No snake gets credit here, hence −1 as the killer.
 */
function out(state: ShowdownState, snake: ShowdownSnake, cause: 'wall' | 'zone' | 'left'): void {
  kill(state, snake, -1, cause);
  state.events.push({ k: 'out', victim: snake.id, cause });
}

/** Who cuts this snake off, or −1. Heads are looked at first: between two, the heavier lives, whatever lies behind the other one. */
function cutOffBy(state: ShowdownState, grid: NonNullable<ShowdownState['grid']>, snake: ShowdownSnake): number {
  const radius = 0.75 * ssRadius(snake.mass);
  let beaten = 0;
  for (const other of state.snakes) {
    if (other === snake || !other.alive) continue;
    // Less than the two full radii, so heads may overlap a little unharmed: radii of 10 and 12
    // touch below 7.5 + 10.2 = 17.7.
    const reach = radius + 0.85 * ssRadius(other.mass);
    const { body } = other;
    // The first two points of the other body count as its head, so a fast head that has just
    // slipped past is still met as a head.
    const touches = (body[0]! - snake.x) ** 2 + (body[1]! - snake.y) ** 2 < reach * reach || (body[2]! - snake.x) ** 2 + (body[3]! - snake.y) ** 2 < reach * reach;
    if (!touches) continue;
    if (other.mass >= snake.mass) return other.id;
    // One bit for each beaten snake, so hitAt passes over its body; without it the winner would
    // die on the loser's neck. The mask has room for ids 0 to 31.
    beaten |= 1 << other.id;
  }
  const hit = hitAt(state, grid, snake.x, snake.y, radius, snake.id, 0, beaten);
  // The hit packs the snake's id above the place in its body, and dividing by ITEM gets the id
  // back.
  return hit < 0 ? -1 : Math.floor(hit / ITEM);
}

function settleHits(state: ShowdownState): void {
  // The grid from the start of the step shows the bodies before they moved, so a new one is
  // needed.
  const grid = buildGrid(state);
  // All at once: two equal snakes that meet head-on both go.
  const hits: [victim: ShowdownSnake, killer: number][] = [];
  for (const snake of state.snakes) {
    const killer = snake.alive ? cutOffBy(state, grid, snake) : -1;
    if (killer >= 0) hits.push([snake, killer]);
  }
  for (const [victim, killer] of hits) {
    kill(state, victim, killer, 'snake');
    // A killer that bursts in the same tick still gets the kill.
    state.snakes[killer]!.kills += 1;
    state.events.push({ k: 'kill', killer, victim: victim.id });
  }
}

/**
 * Fills the gap with the last orb instead of shifting the rest: dropping the first of a, b, c
 * leaves c, b. Callers loop from the end, so the orb that moves has already been looked at.
 */
function dropOrb({ food, foodRemoved }: ShowdownState, at: number): void {
  foodRemoved.push(food[at]!.id);
  const last = food.pop()!;
  if (at < food.length) food[at] = last;
}

function eat(state: ShowdownState, snake: ShowdownSnake): void {
  const { food } = state;
  const { x, y } = snake;
  // Measured once, so what is eaten now widens the mouth only from the next tick.
  const mouth = ssRadius(snake.mass) + 6;
  // No orb is worth more than 6, so this cheap test on x can't skip one within reach.
  const widest = mouth + ssFoodRadius(6);
  for (let i = food.length - 1; i >= 0; i--) {
    const orb = food[i]!;
    const dx = orb.x - x;
    if (dx > widest || dx < -widest) continue;
    const reach = mouth + ssFoodRadius(orb.v);
    if (dx * dx + (orb.y - y) ** 2 > reach * reach) continue;
    snake.mass = Math.min(SS_MASS_CAP, snake.mass + orb.v);
    dropOrb(state, i);
  }
}

function tendFood(state: ShowdownState, zone: number): void {
  const { food } = state;
  if (state.tick % 10 === 0) {
    // Orbs up to 40 outside the zone stay, as bait for whoever dares.
    const edge = (zone + 40) ** 2;
    for (let i = food.length - 1; i >= 0; i--) if (food[i]!.x ** 2 + food[i]!.y ** 2 > edge) dropOrb(state, i);
  }
  // At most four new orbs a tick, so a gap of 12 takes three ticks to fill.
  for (let fresh = 0, target = foodTarget(state); fresh < 4 && food.length < target; fresh++) spawnFood(state);
}

function checkEnd(state: ShowdownState): void {
  const living = state.snakes.filter(({ alive }) => alive);
  const timeUp = state.tick >= SS_TICKS;
  // A match that began with one snake goes on until it dies or the time is up; otherwise a single
  // survivor ends it.
  if (living.length > 0 && !(state.startN >= 2 && living.length === 1) && !timeUp) return;
  if (living.length === 1) state.winner = living[0]!.id;
  else state.winner = (timeUp ? ssStandings(state)[0] : state.outOrder.at(-1)) ?? -1;
  state.over = true;
  state.events.push({ k: 'end', winner: state.winner });
}

/** Moves the match on by one tick. */
export function ssStep(state: ShowdownState): void {
  // Cleared even after the end, so a further call can't repeat the final news.
  state.events = [];
  state.foodAdded = [];
  state.foodRemoved = [];
  if (state.over) return;
  state.tick += 1;
  const { snakes, tick } = state;
  const grid = buildGrid(state);
  // All bots choose before anybody moves, so none of them sees a rival's new position.
  for (const snake of snakes) if (snake.alive && botThinks(tick, snake)) botThink(state, grid, snake);
  for (const snake of snakes) if (snake.alive) move(state, snake);
  const zone = ssZoneRadius(tick);
  for (const snake of snakes) if (snake.alive) holdInside(state, snake, zone);
  settleHits(state);
  // Eating comes after the hits, so survivors can already take orbs from a snake that burst in
  // this tick.
  for (const snake of snakes) if (snake.alive) eat(state, snake);
  tendFood(state, zone);
  checkEnd(state);
}

/** Takes out a snake whose player has gone, between two steps; what it leaves rides with the last one. */
export function ssLeave(state: ShowdownState, id: number): void {
  const snake = state.snakes[id];
  // Calling this again for the same snake does nothing, so the room may repeat it every tick.
  if (!snake?.alive || state.over) return;
  out(state, snake, 'left');
  checkEnd(state);
}

/** Best first: the living by mass, then the others, the last to go out first. */
export function ssStandings({ snakes, outOrder, over, winner }: ShowdownState): number[] {
  const living = snakes.filter(({ alive }) => alive).toSorted((a, b) => b.mass - a.mass || a.id - b.id);
  const gone = outOrder.toReversed();
  // The winner may have burst together with the last rival.
  const first = over ? gone.indexOf(winner) : -1;
  if (first > 0) gone.unshift(...gone.splice(first, 1));
  return [...living.map(({ id }) => id), ...gone];
}

/**
 * Ranks start at 1, and an unknown id gives 0.
 */
export const ssRankOf = (state: ShowdownState, id: number): number => ssStandings(state).indexOf(id) + 1;

/** Whole seconds that a snake has lived. */
export function ssSeconds({ snakes, tick }: ShowdownState, id: number): number {
  // A diedTick of −1 marks a snake that lives, whose time still runs; an unknown id gives 0
  // seconds.
  const died = snakes[id]?.diedTick ?? 0;
  return Math.floor((died < 0 ? tick : died) / SS_HZ);
}
