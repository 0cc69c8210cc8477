/*
 * Steers the computer's snakes. `botThinks` tells at which ticks a bot decides; `botThink` then
 * picks a target, weighs seven headings against walls, bodies and zone, and writes the chosen
 * heading and the boost into the snake. The target stays in `tx` and `ty` between decisions.
 * Chance is drawn from the match state through `rand`.
 */
import { type BodyGrid, rand, type ShowdownSnake, type ShowdownState, SS_ARENA_R, ssRadius, ssWrapAngle, ssZoneRadius, TAU } from './arena';
import { hitAt } from './bodyGrid';

interface Skill {
  thinks: number;
  /**
   * Ticks between fresh choices of food. It is a multiple of `thinks`, as both are tested on the
   * same sum and a choice can only fall on a tick at which the bot thinks.
   */
  picks: number;
  /** 0 hunts nobody. */
  hunt: number;
  /**
   * Heaviest prey as a share of the own mass: 1.4 also goes for snakes 40 percent heavier.
   */
  prey: number;
  ahead: number;
  dashes: boolean;
  look: number;
  zone: number;
  wobble: number;
}

const SKILLS: readonly Skill[] = [
  { thinks: 4, picks: 24, hunt: 0, prey: 0, ahead: 0, dashes: false, look: 0.7, zone: 3, wobble: 0.5 },
  { thinks: 2, picks: 12, hunt: 180, prey: 0.9, ahead: 90, dashes: false, look: 1, zone: 8, wobble: 0 },
  { thinks: 2, picks: 12, hunt: 300, prey: 1.4, ahead: 130, dashes: true, look: 1.25, zone: 8, wobble: 0 },
];
/**
 * Levels start at 1. A `bot` of 0 has no skill, which is why `botThinks` tests for it first.
 */
const skillOf = (bot: number): Skill => SKILLS[bot - 1]!;

/** The ways that a bot weighs, the fourth straight ahead. */
const TURNS = [-1.2, -0.7, -0.35, 0, 0.35, 0.7, 1.2];
/**
 * Index of the 0 in TURNS; it has to move along if the list changes.
 */
const AHEAD = 3;
const SIGHT = 520;
const DASH_MASS = 45;
const DASH_AT = 220;

/**
 * Adding the id spreads the work: at level 1, ids 0 to 3 decide on four different ticks.
 */
export const botThinks = (tick: number, { id, bot }: ShowdownSnake): boolean => bot > 0 && (tick + id) % skillOf(bot).thinks === 0;

/** The orb that is worth the way; without one, somewhere in the middle. */
function pickFood(state: ShowdownState, snake: ShowdownSnake, zone: number): void {
  const { x, y, a } = snake;
  const [cos, sin] = [Math.cos(a), Math.sin(a)];
  let best = 0;
  for (const orb of state.food) {
    const dx = orb.x - x;
    const dy = orb.y - y;
    const far = dx * dx + dy * dy;
    if (far > SIGHT * SIGHT) continue;
    // An orb of value 2 that lies 60 ahead is worth 2 / 100 = 0.02, the same one behind only
    // 0.011. The 40 keeps a tiny orb close by from outweighing everything.
    const worth = (orb.v * (dx * cos + dy * sin >= 0 ? 1 : 0.55)) / (40 + Math.sqrt(far));
    if (worth <= best) continue;
    best = worth;
    snake.tx = orb.x;
    snake.ty = orb.y;
  }
  if (best > 0) return;
  const angle = rand(state) * TAU;
  const far = rand(state) * zone * 0.5;
  snake.tx = Math.cos(angle) * far;
  snake.ty = Math.sin(angle) * far;
}

/** Aims ahead of the first snake that it may hunt; true when it should dash there. */
function hunt({ snakes }: ShowdownState, snake: ShowdownSnake, skill: Skill): boolean {
  for (const prey of snakes) {
    if (prey === snake || !prey.alive || prey.mass > snake.mass * skill.prey) continue;
    const far = (prey.x - snake.x) ** 2 + (prey.y - snake.y) ** 2;
    if (far > skill.hunt ** 2) continue;
    snake.tx = prey.x + Math.cos(prey.a) * skill.ahead;
    snake.ty = prey.y + Math.sin(prey.a) * skill.ahead;
    return skill.dashes && snake.mass > DASH_MASS && far < DASH_AT ** 2;
  }
  return false;
}

/** How good it is to go that way: towards the wish, not into a wall, a body or out of the zone. */
function worthOf(state: ShowdownState, grid: BodyGrid, { id, x, y }: ShowdownSnake, skill: Skill, way: number, wish: number, r: number, zone: number): number {
  let worth = 2 * Math.cos(way - wish);
  const [cos, sin] = [Math.cos(way), Math.sin(way)];
  for (let k = 1; k <= 3; k++) {
    // With `look` at 1 the three probes lie 63, 101 and 139 plus the radius ahead.
    const far = (25 + 38 * k) * skill.look + r;
    const px = x + cos * far;
    const py = y + sin * far;
    const out = Math.sqrt(px * px + py * py);
    // Even at the farthest probe this costs 10, more than the 2 that the wish can give, so such a
    // way ends below zero. Leaving the zone only lowers the worth and the probing goes on.
    if (out > SS_ARENA_R - r - 8) return worth - 30 / k;
    if (out > zone - r) worth -= skill.zone / k;
    if (hitAt(state, grid, px, py, r, id, 6) >= 0) return worth - 40 / k;
  }
  return worth;
}

/** Sets where a bot wants to go and whether it boosts, as a finger would. */
export function botThink(state: ShowdownState, grid: BodyGrid, snake: ShowdownSnake): void {
  const skill = skillOf(snake.bot);
  const { x, y, a } = snake;
  const r = ssRadius(snake.mass);
  const zone = ssZoneRadius(state.tick);
  // 900 is 30 squared: a target that close counts as reached.
  if ((snake.tx - x) ** 2 + (snake.ty - y) ** 2 < 900 || (state.tick + snake.id) % skill.picks === 0) pickFood(state, snake, zone);
  // Runs after the food choice, so prey replaces the orb as target.
  const dash = skill.hunt > 0 && hunt(state, snake, skill);

  const wish = Math.atan2(snake.ty - y, snake.tx - x);
  let chosen = a;
  let best = -Infinity;
  let blocked = false;
  for (let i = 0; i < TURNS.length; i++) {
    const way = a + TURNS[i]!;
    const worth = worthOf(state, grid, snake, skill, way, wish, r, zone);
    // Also true without an obstacle when the wish lies more than a quarter turn aside, because its
    // cosine is then negative.
    if (i === AHEAD) blocked = worth < 0;
    if (worth <= best) continue;
    best = worth;
    chosen = way;
  }
  if (skill.wobble) chosen += (rand(state) - 0.5) * skill.wobble;
  // Near the zone's edge the way to the middle overrides the choice, unless straight ahead is
  // blocked.
  if (!blocked && Math.sqrt(x * x + y * y) > zone - 2 * r) chosen = Math.atan2(-y, -x);
  snake.ta = ssWrapAngle(chosen);
  snake.boost = dash && !blocked;
}
