import { Object3D } from 'three';

type Row = readonly [parent: number, x: number, y: number, z: number];

/** Joints that hang on one another; the parts of a person move with them. */
export function makeJoints(rows: readonly Row[]): readonly Object3D[] {
  const joints: Object3D[] = [];
  for (const [parent, x, y, z] of rows) {
    const joint = new Object3D();
    joint.position.set(x, y, z);
    joints[parent]?.add(joint);
    joints.push(joint);
  }
  return joints;
}

export const jointOf = (joints: readonly Object3D[], i: number): Object3D => joints[i] as Object3D;
