/*
 * Reads the server's answer for the day's memes into a fixed shape, so that the screen needs no
 * checks of its own.
 */
import { objectOf, records, strOrNull, text, texts, type Raw } from '@/core/records/readers';
import { count } from '@/core/records/roastQuota';

export interface DayMeme {
  id: string;
  image_url: string;
  caption: string | null;
  /** Keys of humour. */
  styles: string[];
}

export interface MemeDay {
  available: boolean;
  /**
   * Anything but "minor" reads as "adult".
   */
  pool: 'minor' | 'adult';
  /** How many have been swiped today. */
  done: number;
  size: number;
  consent: 'on' | 'off';
  memes: DayMeme[];
}

const toMeme = (raw: Raw): DayMeme => ({
  id: text(raw.id),
  image_url: text(raw.image_url),
  caption: strOrNull(raw.caption),
  styles: texts(raw.styles),
});

/**
 * Only a real true makes the day available, and only "off" turns consent off. Memes without an
 * image address are dropped, as there would be nothing to swipe on.
 */
export function parseMemeDay(sent: unknown): MemeDay {
  const raw = objectOf(sent);
  return {
    available: raw.available === true,
    pool: raw.pool === 'minor' ? 'minor' : 'adult',
    done: count(raw.done, 0),
    size: count(raw.size, 5),
    consent: raw.consent === 'off' ? 'off' : 'on',
    memes: records(raw.memes, toMeme).filter(({ image_url }) => image_url),
  };
}
