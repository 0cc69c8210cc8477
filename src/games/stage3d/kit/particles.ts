import { slots } from './layers';

/** A ring of particles: the newest takes the place of the oldest. */
export interface ParticlePool {
  readonly cap: number;
  next: number;
  readonly x: Float32Array;
  readonly y: Float32Array;
  readonly z: Float32Array;
  readonly vx: Float32Array;
  readonly vy: Float32Array;
  readonly vz: Float32Array;
  /** Seconds left. */
  readonly life: Float32Array;
  /** Seconds at the start. */
  readonly max: Float32Array;
  readonly size: Float32Array;
  /** The game's own code of a colour. */
  readonly col: Int16Array;
}

export function makeParticles(wanted: number, most = wanted): ParticlePool {
  const cap = slots(wanted, most);
  const floats = () => new Float32Array(cap);
  return {
    cap,
    next: 0,
    x: floats(),
    y: floats(),
    z: floats(),
    vx: floats(),
    vy: floats(),
    vz: floats(),
    life: floats(),
    max: floats(),
    size: floats(),
    col: new Int16Array(cap),
  };
}

export function spawnParticle(
  pool: ParticlePool,
  x: number,
  y: number,
  z: number,
  vx: number,
  vy: number,
  vz: number,
  life: number,
  size: number,
  colour: number,
): void {
  if (pool.cap === 0) return;
  const i = pool.next;
  pool.next = (i + 1) % pool.cap;
  pool.x[i] = x;
  pool.y[i] = y;
  pool.z[i] = z;
  pool.vx[i] = vx;
  pool.vy[i] = vy;
  pool.vz[i] = vz;
  pool.life[i] = pool.max[i] = life;
  pool.size[i] = size;
  pool.col[i] = colour;
}

export const liveCount = (pool: ParticlePool): number => pool.life.reduce((live, life) => live + Number(life > 0), 0);

/** `drag` is what a sixtieth of a second leaves of the speed along the ground. */
export function stepParticles({ x, y, z, vx, vy, vz, life }: ParticlePool, dt: number, drag = 0.92, gravity = 0): void {
  const k = drag ** (dt * 60);
  for (let i = 0; i < life.length; i++) {
    const left = life[i] ?? 0;
    if (left <= 0) continue;
    life[i] = left - dt;
    const up = (vy[i] ?? 0) - gravity * dt;
    vy[i] = up;
    x[i] = (x[i] ?? 0) + (vx[i] ?? 0) * dt;
    y[i] = (y[i] ?? 0) + up * dt;
    z[i] = (z[i] ?? 0) + (vz[i] ?? 0) * dt;
    vx[i] = (vx[i] ?? 0) * k;
    vz[i] = (vz[i] ?? 0) * k;
  }
}
