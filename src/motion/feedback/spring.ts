/** Not the springs of the same names in the juice kit. */
export const jSpring = {
  pop: { mass: 1, stiffness: 320, damping: 16 },
  settle: { mass: 1, stiffness: 260, damping: 22 },
  jelly: { mass: 1, stiffness: 420, damping: 12 },
  soft: { mass: 1, stiffness: 160, damping: 20 },
};
