import { useStore } from 'zustand';
import { type StoreApi, createStore } from 'zustand/vanilla';
import { type FoodHudState, PremiumHud } from './PremiumHud';

/** Apart from the round's state, so that a point doesn't draw the round anew. */
export const createFoodHud = (best: number): StoreApi<FoodHudState> => createStore(() => ({ score: 0, combo: 0, distance: 0, tickets: 0, best, counts: [] }));

export const FoodHud = ({ hud }: { hud: StoreApi<FoodHudState> }) => <PremiumHud state={useStore(hud)} />;
