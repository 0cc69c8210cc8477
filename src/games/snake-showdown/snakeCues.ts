/*
 * Turns changes in the match into sound, touch and sparks. cueEvents answers the events of a tick,
 * while the functions from makeNom and makeTension remember earlier calls in closures, so each
 * must be made once and then called again and again. Wall-clock gaps keep rapid changes from
 * becoming a constant buzz.
 */
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { type ShowdownEvent, type ShowdownSnake, ssRadius } from './arena';
import { FX_GOLD, FX_KILL, FX_NOM, FX_OUT, type FxQueue, pushFx } from './snap';

export const SNAKE_WARM = ['coin', 'buzz', 'streak', 'pop', 'countdown', 'whoosh', 'win', 'lose', 'levelUp', 'reveal'] as const;

/** A gap under this is a near miss. */
const NEAR_GAP = 10;

/** One cue for all that went out in a tick. */
export function cueEvents(events: readonly ShowdownEvent[], snakes: readonly ShowdownSnake[], me: number, queue: FxQueue) {
  let killedMe = false;
  let iKilled = 0;
  let shake = 0;
  let anyone = false;
  for (const event of events) {
    // The end has no victim, so it gets no cue here.
    if (event.k === 'end') continue;
    anyone = true;
    const victim = snakes[event.victim];
    if (victim) pushFx(queue, victim.x, victim.y, victim.skin, FX_OUT);
    if (event.victim === me) {
      killedMe = true;
      shake = 10;
    }
    if (event.k !== 'kill' || event.killer !== me) continue;
    iKilled += 1;
    // Keeps the stronger shake when the own snake kills and dies in the same tick, in either
    // order.
    shake = Math.max(shake, 5);
    if (victim) pushFx(queue, victim.x, victim.y, FX_GOLD, FX_KILL);
  }
  // One sound at most: the own end drowns out own kills, and those drown out what happened to
  // others.
  if (killedMe) {
    haptic.boom();
    sfx.play('buzz');
  } else if (iKilled > 0) {
    haptic.thud();
    sfx.play('streak');
  } else if (anyone) {
    sfx.play('pop', 0.5);
  }
  return { killedMe, iKilled, shake };
}

/** Hears the own snake grow, not each crumb of it. */
export function makeNom() {
  let last = 0;
  let nomAt = 0;
  let soundAt = 0;
  let hapticAt = 0;
  return (mass: number, x: number, y: number, queue: FxQueue): void => {
    const now = Date.now();
    // A last of 0 means no mass has been seen yet, so the first call never counts as growth.
    if (last !== 0 && mass - last > 0.5 && now - nomAt > 110) {
      nomAt = now;
      pushFx(queue, x, y, FX_GOLD, FX_NOM);
      // Sound and touch have longer gaps of their own. With growth every 120 ms sparks come each
      // time, the tap every second time and the coin every third.
      if (now - soundAt > 260) {
        soundAt = now;
        sfx.play('coin', 0.35);
      }
      if (now - hapticAt > 220) {
        hapticAt = now;
        haptic.tap();
      }
    }
    // Kept on every call, so growth during a gap is dropped and not saved up.
    last = mass;
  };
}

/** Between the own head and the nearest body; below 0 they touch. */
export function nearestGap(snakes: readonly ShowdownSnake[], me: number): number {
  const own = snakes[me];
  // Infinity stands for no danger, also when no rival is close enough to measure.
  if (!own?.alive) return Infinity;
  const r = ssRadius(own.mass);
  let least = Infinity;
  for (const { id, alive, x, y, mass, body } of snakes) {
    if (id === me || !alive) continue;
    const both = r + ssRadius(mass);
    // Rules out far snakes before their points are walked. The length counts two numbers for each
    // point, so this allows 10 for each.
    const reach = both + 40 + 5 * body.length;
    if (Math.abs(x - own.x) > reach || Math.abs(y - own.y) > reach) continue;
    // With radii of 10 and 12, a point 30 away leaves a gap of 8, which counts as near.
    for (let i = 0; i < body.length; i += 2) least = Math.min(least, Math.hypot(body[i]! - own.x, body[i + 1]! - own.y) - both);
  }
  return least;
}

/** Feels a near miss that was survived, and the pulse of the zone. */
export function makeTension() {
  let wasNear = false;
  let missAt = 0;
  let pulseAt = 0;
  return (snakes: readonly ShowdownSnake[], me: number, closing: boolean, soon: boolean): void => {
    const now = Date.now();
    const near = nearestGap(snakes, me) < NEAR_GAP;
    // The tick comes on getting away, not on coming close. Death also makes the gap infinite, so
    // the snake must still be alive.
    if (wasNear && !near && snakes[me]?.alive && now - missAt > 1500) {
      missAt = now;
      haptic.tick();
    }
    wasNear = near;
    // While the zone is closing, pulses come more than 700 ms apart.
    if (!(closing || soon) || now - pulseAt <= (closing ? 700 : 1000)) return;
    pulseAt = now;
    if (closing) haptic.tap();
  };
}
