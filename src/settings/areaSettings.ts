/**
 * Switches whose effect lies in an area that arrives later. They are offered once the area has plugged
 * itself in here, and not before.
 */
export interface AreaSettings {
  /** Plays a shout-out of the games, whether or not they are switched on. */
  sampleHypeVoice: () => void;
  /** Games read their cards aloud. */
  readAloud: true;
  /** Chats sound when messages come and go. */
  chatSounds: true;
}

const plugged: Partial<AreaSettings> = {};

export const plugAreaSettings = (settings: Partial<AreaSettings>): void => void Object.assign(plugged, settings);
export const areaSettings = (): Readonly<Partial<AreaSettings>> => plugged;
