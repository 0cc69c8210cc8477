/*
 * Packs a signal into a WAV file in memory: a 44-byte header, then the samples as little-endian
 * 16-bit PCM.
 */
import { RATE, type Signal } from './signal';

/** One channel, 16 bit. */
export function wav(signal: Signal): Buffer {
  const data = Buffer.alloc(signal.length * 2);
  // Clamping comes first because writeInt16LE throws outside its range: 1.3 is stored as 32,767.
  signal.forEach((level, i) => data.writeInt16LE(Math.round(Math.max(-1, Math.min(1, level)) * 32_767), i * 2));
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  // Counts what follows this field: 44 header bytes less the first 8, plus the samples.
  head.writeUInt32LE(36 + data.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(RATE, 24);
  head.writeUInt32LE(RATE * 2, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(data.length, 40);
  return Buffer.concat([head, data]);
}
