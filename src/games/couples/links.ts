/** A fresh deal, never the same evening twice. */
export const newSeed = (): number => Math.floor(Math.random() * 2_147_483_647);
