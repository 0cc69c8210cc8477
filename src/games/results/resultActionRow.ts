import type { IconName } from '@/art/iconNames';

export interface ActionTile {
  icon: IconName;
  /** Its key too. */
  label: string;
  a11y: string;
  on: () => void;
}

const MOST = 4;

/** A game's own tiles push ours out, but for two. */
export function resultActionRow(built: readonly ActionTile[], extra: readonly ActionTile[]): ActionTile[] {
  const kept = Math.max(Math.min(2, built.length), MOST - extra.length);
  return [...built.slice(0, kept), ...extra].slice(0, MOST);
}
