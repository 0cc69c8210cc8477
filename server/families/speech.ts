/*
 * Turns a short text into a WAV file by running a speech program, stores it under the asker and
 * answers with its address. The fields are checked before the program starts, so a blank text or
 * an unknown language costs no process.
 */
import { execFile } from 'node:child_process';
import { speechPath } from '@/games/shell/voice/speechRoutes';
import { readInput } from '../input';
import { absolute } from '../media/media';
import { Refusal } from '../refusal';
import { asker, type Services } from '../services';

const VOICES = { en: 'en-gb', hinglish: 'en-gb', hi: 'hi', te: 'te', ta: 'ta' } as const;
const HEADER = 44;

/** Debian's `espeak-ng`, where it is installed. */
function spoken(text: string, voice: string): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const options = { encoding: 'buffer', maxBuffer: 20_000_000, timeout: 20_000 } as const;
    const speaker = execFile('espeak-ng', ['-v', voice, '-s', '150', '--stdin', '--stdout'], options, (error, sound) => {
      if (error) return reject(error);
      // Written into a pipe, the file doesn't know its own length.
      sound.writeUInt32LE(sound.length - 8, 4);
      // A sound of 1044 bytes gets 1036 at byte 4 and 1000 at byte 40, where a WAV with a 44-byte
      // header keeps its two lengths.
      sound.writeUInt32LE(sound.length - HEADER, HEADER - 4);
      resolve(sound);
    });
    // When the program is missing or quits early, writing the text fails as well, and without a
    // listener that error would be thrown outside the promise. The callback above reports the
    // failure.
    speaker.stdin?.on('error', () => {});
    speaker.stdin?.end(text);
  });
}

/** Texts of games, read aloud. */
export function speech({ app, media }: Services): void {
  app.post(speechPath.pattern, async (c) => {
    const input = await readInput(c);
    const text = input.text('text', { min: 1, max: 600 });
    const lang = input.oneOf('lang', Object.keys(VOICES) as (keyof typeof VOICES)[]);
    const owner = asker(c);
    const sound = await spoken(text, VOICES[lang]).catch((error: NodeJS.ErrnoException) => {
      if (error.code === 'ENOENT') throw new Refusal(503, 'no_voice', 'This server has no voice: install espeak-ng.');
      throw error;
    });
    return c.json({ url: absolute(c, media.keep(owner, 'speech', sound, 'audio/wav')) });
  });
}
