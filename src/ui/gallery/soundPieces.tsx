/*
 * Turns the lists of sound names into demos, one per bank, with a button for each sound, and puts
 * the ambience controls in front.
 */
import { CP_SFX, CTF_SFX, PICKUP_SFX, SQ_SFX, V3_SFX, sfx } from '../sound/sfx';
import { soundLengths } from '../sound/sfxLengths';
import { Tries } from './Row';
import type { Piece } from './piece';

const FAMILIES = { General: V3_SFX, Pickups: PICKUP_SFX, Runner: CTF_SFX, Squish: SQ_SFX, Couples: CP_SFX };
/**
 * Whatever has a length but belongs to no family falls to Everyday, so a new sound needs no entry
 * here to be heard.
 */
const named = new Set<string>(Object.values(FAMILIES).flat());
const BANKS = {
  Everyday: ['messageSent', 'messageReceived', 'messageBanner', ...Object.keys(soundLengths).filter((name) => !named.has(name))],
  ...FAMILIES,
};

/**
 * A name listed twice still makes one button, as object keys are unique.
 */
const bank = (names: readonly string[]) => Object.fromEntries(names.map((name) => [name, () => sfx.play(name)]));

export const soundPieces: readonly Piece[] = [
  {
    name: 'Ambience',
    Demo: () => <Tries of={{ Table: () => sfx.ambient('table', 0.15), Off: () => sfx.ambient(null), 'Stop all': sfx.stop }} />,
  },
  ...Object.entries(BANKS).map(([name, names]) => ({ name, Demo: () => <Tries of={bank(names)} /> })),
];
