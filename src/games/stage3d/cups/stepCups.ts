/*
 * Turns the feed and the time into the pose of everything on the cup table, once per frame. The
 * slots are measured first, because every later position rests on them; then a changed level is
 * dressed, and then the cups, the card and the lights move. Poses come from timestamps rather than
 * from the last frame, so a skipped frame does no harm to a movement.
 */
import type { RootState } from '@react-three/fiber';
import { type Camera, Vector3 } from 'three';
import type { RenderRuntime } from '../runtime';
import { type CupBuild, dressCups } from './buildCups';
import { CUPS, type CupFeed } from './cupFeed';
import { type CupSpec, GRID_BOTTOM, GRID_TOP, themeFor } from './cupLook';
import { type CupPose, SHUFFLE_S, dropK, liftPose, shufflePose } from './cupMoves';

export type CupRuntime = RenderRuntime<CupFeed, CupSpec>;

/** The cups' middles, which show in the middles of their tiles. */
const MIDDLE = 0.36;
/**
 * Scratch objects that are reused to spare allocations; moveCup must reset the whole pose before
 * each cup.
 */
const ray = new Vector3();
const pose: CupPose = { x: 0, lift: 0, z: 0, roll: 0 };

/** Finds the place on the table under the middle of each tile. */
function place(build: CupBuild, camera: Camera): void {
  camera.position.set(0, 3.3, 6.5);
  camera.lookAt(0, 0.35, -0.6);
  // unproject reads the world matrix, so it must be fresh after lookAt.
  camera.updateMatrixWorld();
  for (let i = 0; i < CUPS; i++) {
    const across = ((i % 3) + 0.5) / 3;
    const down = GRID_TOP + ((GRID_BOTTOM - GRID_TOP) * (Math.floor(i / 3) + 0.5)) / 2;
    // Screen parts become device coordinates with y upward: tile 0 has its middle at 1/6 across
    // and 0.3175 down, so about -0.667 and 0.365. Less the camera's position, the point becomes a
    // direction.
    ray.set(across * 2 - 1, 1 - down * 2, 0.5).unproject(camera).sub(camera.position);
    // How far along the ray the height falls to MIDDLE. It needs a ray that points down, which
    // this camera gives for both rows.
    const reach = (MIDDLE - camera.position.y) / ray.y;
    build.slotX[i] = camera.position.x + ray.x * reach;
    build.slotZ[i] = camera.position.z + ray.z * reach;
  }
  build.placed = true;
}

function moveCup(build: CupBuild, feed: CupFeed, i: number, clock: number, now: number): void {
  const cup = build.cups[i];
  if (!cup) return;
  const { calm } = feed;
  const dealt = (now - feed.dealAt) / 1000;
  pose.x = build.slotX[i] ?? 0;
  pose.z = build.slotZ[i] ?? 0;
  pose.lift = pose.roll = 0;
  // The last cup lands at 5 * 0.06 + 1.05 = 1.35 s, within the limit. With dealAt at 0 the time is
  // huge, and the cups simply stand in their slots.
  if (dealt >= 0 && dealt < SHUFFLE_S + 0.1) shufflePose(i, dealt, build.slotX, build.slotZ, feed.from, calm, pose);
  const used = feed.used[i] === 1;
  let tilt = 0;
  if (feed.open === i) {
    const lifted = liftPose((now - feed.openAt) / 1000, calm);
    tilt = lifted.tilt;
    pose.lift = 0.5 * lifted.up;
    pose.z -= 0.42 * tilt;
  } else if (feed.closedCup === i) {
    const left = dropK((now - feed.closedAt) / 1000, calm);
    tilt = 1.15 * left;
    pose.lift = 0.5 * left;
    pose.z -= 0.36 * tilt;
  }
  const bob = calm || feed.open >= 0 || used ? 0 : Math.max(0, Math.sin(1.6 * clock + 1.1 * i)) * 0.012;
  const y = pose.lift + bob;
  cup.body.position.set(pose.x, y, pose.z);
  cup.body.rotation.set(-tilt, 0, pose.roll);
  cup.dust.value.setZ(used && feed.open !== i ? 0.62 : 0);
  const wide = 1 + 0.35 * y;
  // makeScale overwrites the whole matrix, so the position must come after it. The flag makes
  // three.js carry the direct change into the world matrix.
  cup.shadow.matrix.makeScale(wide, 1, wide).setPosition(pose.x + 0.08, 0.012, pose.z + 0.05);
  cup.shadow.matrixWorldNeedsUpdate = true;
}

/** One frame of the table. */
export function stepCups(rt: CupRuntime, build: CupBuild, state: Pick<RootState, 'camera' | 'scene'>, now: number): void {
  const { feed, clock, spec } = rt;
  if (!build.placed) place(build, state.camera);
  // A new build has level -1, so its first frame is dressed as well.
  if (build.level !== feed.level) {
    build.level = feed.level;
    dressCups(build, spec, themeFor(feed.level));
  }
  state.scene.background = build.background;
  for (let i = 0; i < CUPS; i++) moveCup(build, feed, i, clock, now);

  build.reveal.visible = feed.open >= 0;
  if (feed.open >= 0) {
    const { up } = liftPose((now - feed.openAt) / 1000, feed.calm);
    build.reveal.position.set(build.slotX[feed.open] ?? 0, 0, (build.slotZ[feed.open] ?? 0) + 0.05);
    // The lift overshoots 1; the cap lets the card grow from 1.05 to 1.35 and no further.
    build.reveal.scale.setScalar(1.05 + 0.3 * Math.min(1, up));
    build.reveal.rotation.y = feed.calm ? 0 : Math.sin(1.4 * clock) * 0.12;
  }
  for (let k = 0; k < build.bulbs.length; k++) {
    const pulse = feed.calm ? 1 : 0.85 + 0.15 * Math.sin(2.3 * clock + 1.7 * k);
    build.bulbs[k]?.scale.setScalar(0.5 * pulse + 0.05);
  }
  build.flame?.scale.setScalar(feed.calm ? 1.5 : 1.5 + 0.1 * Math.sin(11 * clock) + 0.06 * Math.sin(23 * clock));
}
