const spring = (stiffness: number, damping: number) => ({ mass: 1, stiffness, damping });

const pop = spring(300, 18);
const jelly = spring(380, 14);
const settle = spring(260, 22);

/** How things in games spring. */
export const jSpring = { juicy: jelly, pop, punch: spring(420, 10), snap: spring(520, 40), throw: spring(240, 22) };

/** For what is heard as it lands: by itself the engine has a spring rest half a second after its last visible move. */
export const landing = { ...jSpring.throw, energyThreshold: 1e-5 };

/** How text and touch effects do. */
export const fxSpring = { press: spring(500, 40), pop, jelly, release: settle, drift: spring(120, 20) };

/** How views do that answer a player. */
export const answerSpring = { pop: spring(320, 16), settle, jelly: spring(420, 12), soft: spring(160, 20) };
