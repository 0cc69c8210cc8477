/*
 * Checks a document of looks from the server and builds a clean-shaped config from its valid
 * parts. One pass of Reading goes from the document to its maps, then to each entry and field, and
 * gathers errors and picture ids as it goes. validateAppearance refuses the document if there was
 * an error, while normalizeAppearance ignores the errors and keeps the valid parts. MAPS says what
 * each map may hold and FIELDS how each field is read, so both ways of reading follow the same
 * rules.
 */
import { CHANNEL_TYPES } from '@/core/records/channelKinds';
import { isRecord, type Raw } from '@/core/records/readers';
import { LAUNCH_GAME_IDS } from '@/games/catalogue/launchGameIds';
import { REGIONS } from '@/games/catalogue/regions';
import { APPEARANCE_ICONS } from './appearanceIcons';
import { isEmoji } from './isEmoji';

const PLAY_SECTION_IDS = [
  'cinema',
  'daily',
  'puzzles',
  'brain',
  'live',
  'party',
  'couples',
  'community',
  'mine',
] as const;

const HEX_RE = /^#[0-9a-f]{6}$/i;
const IMAGE_ID_RE = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;
/**
 * The same pattern with case ignored: group ids may have capitals, picture ids may not. Neither
 * pattern has the g flag, so test keeps no position between calls.
 */
const UUID = new RegExp(IMAGE_ID_RE, 'i');
const MAX_TEXT = 40;
const MAX_ERRORS = 50;

interface AppearanceLook {
  emoji?: string;
  color?: string;
  icon?: string;
  imageId?: string;
  label?: string;
  gradient?: [string, string];
}

type LookMap = Readonly<Record<string, AppearanceLook>>;

/** Looks that the server gives without a new release of the app. */
export interface AppearanceConfig {
  games: LookMap;
  channels: LookMap;
  channelTypes: LookMap;
  regions: LookMap;
  sections: LookMap;
  updatedAt: string | null;
}

/**
 * Tested by ok: a value comes only with a faultless document, and errors only with a refused one.
 */
type CheckedAppearance =
  | { ok: true; value: AppearanceConfig; imageIds: string[] }
  | { ok: false; errors: string[] };

type LookField = keyof AppearanceLook;
type IdTest = (id: string) => boolean;

const among = (known: readonly string[]): IdTest => (id) => known.includes(id);
const matches = (pattern: RegExp, value: unknown): value is string => typeof value === 'string' && pattern.test(value);

/** In this order. Each reads its field, or finds it invalid. */
const FIELDS: { [Field in LookField]-?: (value: unknown) => AppearanceLook[Field] } = {
  emoji: (value) => (isEmoji(value) ? value : undefined),
  color: (value) => (matches(HEX_RE, value) ? value.toUpperCase() : undefined),
  // find returns the listed name with its narrow type, or undefined, which look takes as invalid.
  icon: (value) => APPEARANCE_ICONS.find((icon) => icon === value),
  imageId: (value) => (matches(IMAGE_ID_RE, value) ? value : undefined),
  // Control characters and angle brackets are refused. The length is measured before trimming, so
  // 39 letters with two spaces make 41 and fail; blanks alone trim to nothing and are invalid too.
  label: (value) => (matches(/^[^\p{Cc}<>]*$/u, value) && value.length <= MAX_TEXT ? value.trim() || undefined : undefined),
  gradient(value) {
    // Takes exactly two colours, and one bad colour spoils the pair.
    if (!Array.isArray(value) || value.length !== 2) return undefined;
    const [from, to]: unknown[] = value;
    return matches(HEX_RE, from) && matches(HEX_RE, to) ? [from.toUpperCase(), to.toUpperCase()] : undefined;
  },
};

type MapName = Exclude<keyof AppearanceConfig, 'updatedAt'>;

/**
 * known decides which ids are accepted, most how many entries are read, and fields what a look may
 * contain there. A new field needs its name here as well as a reader in FIELDS.
 */
const MAPS: Record<MapName, { known: IdTest; most: number; fields: readonly LookField[] }> = {
  games: { known: among(LAUNCH_GAME_IDS), most: 200, fields: ['emoji', 'color', 'icon', 'imageId', 'label'] },
  channels: { known: (id) => UUID.test(id), most: 500, fields: ['emoji', 'color', 'imageId', 'gradient'] },
  channelTypes: { known: among(CHANNEL_TYPES), most: 10, fields: ['emoji', 'color', 'imageId'] },
  regions: { known: among(REGIONS.map(({ id }) => id)), most: 20, fields: ['emoji', 'color', 'imageId'] },
  sections: { known: among(PLAY_SECTION_IDS), most: 20, fields: ['emoji', 'color', 'imageId', 'gradient', 'label'] },
};

export const emptyAppearance = (): AppearanceConfig => ({
  games: {},
  channels: {},
  channelTypes: {},
  regions: {},
  sections: {},
  updatedAt: null,
});

/** Reads what is valid, and tells of everything that isn't. */
class Reading {
  /**
   * Errors and picture ids pile up over the whole pass, so each document needs a Reading of its
   * own.
   */
  readonly errors: string[] = [];
  readonly imageIds = new Set<string>();

  constructor(private readonly channelOk: IdTest) {}

  document(raw: unknown): AppearanceConfig {
    if (!isRecord(raw)) this.errors.push('config must be an object');
    // Something that isn't an object goes on as an empty one, so it gives a single error and five
    // empty maps.
    const { sections, updatedAt, ...rest }: Raw = isRecord(raw) ? raw : {};
    const maps = { ...rest, sections: withDaily(sections) };
    return {
      games: this.map('games', maps),
      channels: this.map('channels', maps),
      channelTypes: this.map('channelTypes', maps),
      regions: this.map('regions', maps),
      sections: this.map('sections', maps),
      updatedAt: typeof updatedAt === 'string' && updatedAt.length <= MAX_TEXT ? updatedAt : null,
    };
  }

  private map(name: MapName, maps: Raw): LookMap {
    const raw: unknown = maps[name];
    // A map left out or null is simply empty, which isn't an error.
    if (raw === undefined || raw === null) return {};
    if (!isRecord(raw)) {
      this.errors.push(`${name} must be an object`);
      return {};
    }
    const { known, most } = MAPS[name];
    const entries = Object.entries(raw);
    // One error covers the surplus, and the loop below still reads the first entries up to the
    // limit: of 205 games, the last five are passed over.
    if (entries.length > most) this.errors.push(`${name} has too many entries`);
    const looks: Record<string, AppearanceLook> = {};
    for (const [id, value] of entries.slice(0, most)) {
      // channelOk is asked only about groups, and only once the id has the right shape.
      if (!known(id) || (name === 'channels' && !this.channelOk(id))) {
        this.errors.push(`${name}.${id} is not a known id`);
        continue;
      }
      const look = this.look(value, `${name}.${id}`, MAPS[name].fields);
      // An entry with nothing valid in it is left out, so a look that is present has at least one
      // field.
      if (Object.keys(look).length > 0) looks[id] = look;
    }
    return looks;
  }

  private look(raw: unknown, path: string, allowed: readonly LookField[]): AppearanceLook {
    if (!isRecord(raw)) {
      this.errors.push(`${path} must be an object`);
      return {};
    }
    // Disallowed names are reported in the document's order, before the faults of allowed fields,
    // which follow the order of FIELDS.
    for (const key of Object.keys(raw)) {
      if (!(allowed as readonly string[]).includes(key)) this.errors.push(`${path}.${key} is not allowed`);
    }
    const look: Raw = {};
    for (const field of Object.keys(FIELDS) as LookField[]) {
      const value: unknown = raw[field];
      // Null and empty text mean that the field isn't set, so they are skipped without an error.
      if (!allowed.includes(field) || value === undefined || value === null || value === '') continue;
      const read = FIELDS[field](value);
      // One invalid field doesn't cost the entry its other fields.
      if (read === undefined) this.errors.push(`${path}.${field} is invalid`);
      else look[field] = read;
    }
    // Only ids that passed the check get this far.
    if (typeof look.imageId === 'string') this.imageIds.add(look.imageId);
    return look;
  }
}

/** The daily games used to be called puzzles. */
function withDaily(sections: unknown): unknown {
  if (!isRecord(sections) || !('puzzles' in sections)) return sections;
  const { puzzles, ...others } = sections;
  // When both names are present, daily wins and puzzles is dropped. Errors then name the path
  // sections.daily, even where the document said puzzles.
  return { ...others, daily: 'daily' in others ? others.daily : puzzles };
}

/** The strict check, for whoever publishes a document. */
export function validateAppearance(document: unknown, channelOk: IdTest = () => true): CheckedAppearance {
  const reading = new Reading(channelOk);
  const value = reading.document(document);
  // The list is cut to its first 50, so a shorter list is complete but one of 50 may not be.
  if (reading.errors.length > 0) return { ok: false, errors: reading.errors.slice(0, MAX_ERRORS) };
  return { ok: true, value, imageIds: [...reading.imageIds] };
}

/** Takes what is valid and drops the rest. */
export const normalizeAppearance = (document: unknown): AppearanceConfig => new Reading(() => true).document(document);
