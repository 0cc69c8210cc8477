/** Edits of session descriptions. A text without the wanted section or codec comes back as it was. */

interface Description {
  lines: string[];
  /** The media section: from its "m=" line up to the next one. */
  from: number;
  /**
   * Exclusive: the index of the next "m=" line, or the number of lines for the last section.
   */
  to: number;
}

function sectionOf(lines: string[], kind: string): Description | null {
  // The first section of its kind is taken. The space after the kind keeps longer names from
  // matching.
  const from = lines.findIndex((line) => line.startsWith(`m=${kind} `));
  if (from < 0) return null;
  const next = lines.findIndex((line, i) => i > from && line.startsWith('m='));
  return { lines, from, to: next < 0 ? lines.length : next };
}

/**
 * Drops the empty piece left by a final line break; `joined` puts the break back, and writes all
 * of them as CRLF.
 */
function linesOf(sdp: string): string[] {
  const lines = sdp.split(/\r?\n/);
  return lines.at(-1) === '' ? lines.slice(0, -1) : lines;
}

const joined = (lines: readonly string[]): string => lines.join('\r\n') + (lines.at(-1) === '' ? '' : '\r\n');

/** All that a pattern captures in a section's lines. */
const captured = ({ lines, from, to }: Description, pattern: RegExp): string[][] =>
  lines.slice(from, to).flatMap((line) => (pattern.exec(line) ? [pattern.exec(line)!.slice(1)] : []));

/**
 * Lets a codec name be put into a pattern without its special characters taking effect.
 */
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Puts a codec, and what resends it, before the others. */
export function preferCodec(sdp: string, kind: string, codec: string): string {
  const section = sectionOf(linesOf(sdp), kind);
  // "a=rtpmap:96 VP8/90000" yields "96". The slash in the pattern makes the name match as a whole.
  const types = section ? captured(section, new RegExp(`^a=rtpmap:(\\d+) ${escaped(codec)}/`, 'i')).map(([type]) => type!) : [];
  if (!section || types.length === 0) return sdp;
  // Resending has a payload type of its own that points to the codec's: "a=fmtp:97 apt=96" adds
  // "97" if 96 is wanted.
  const resent = captured(section, /^a=fmtp:(\d+) apt=(\d+)/).flatMap(([type, of]) => (types.includes(of!) ? [type!] : []));
  const { lines, from } = section;
  const [media, port, protocol, ...listed] = lines[from]!.split(' ');
  // Types missing from the "m=" line aren't added to it. With 96 and 97 preferred, "98 99 96 97"
  // becomes "96 97 98 99"; nothing is removed.
  const first = [...types, ...resent].filter((type) => listed.includes(type));
  const rest = listed.filter((type) => !first.includes(type));
  return joined(lines.with(from, [media, port, protocol, ...first, ...rest].join(' ')));
}

/**
 * Replaces the section's limits, so repeating it doesn't pile them up. 1800 is written as
 * "b=AS:1800" and "b=TIAS:1800000".
 */
export function capBitrate(sdp: string, kind: string, kbps: number): string {
  const section = sectionOf(linesOf(sdp), kind);
  if (!section) return sdp;
  const { lines, from, to } = section;
  const kept = lines.slice(from, to).filter((line) => !/^b=(AS|TIAS):/.test(line));
  // The limits belong after the "c=" line. If there is none, -1 is raised to 0 and they follow the
  // "m=" line.
  const after = Math.max(0, kept.findIndex((line) => line.startsWith('c='))) + 1;
  const caps = [`b=AS:${Math.round(kbps)}`, `b=TIAS:${Math.round(kbps * 1000)}`];
  return joined([...lines.slice(0, from), ...kept.toSpliced(after, 0, ...caps), ...lines.slice(to)]);
}

/**
 * Merges parameters into a format line: wanted values replace sent ones in their place, new ones
 * go to the end, and the others stay. So "minptime=10;useinbandfec=0" keeps its minptime and has
 * the second value turned to 1.
 */
function withParameters(line: string, wanted: Readonly<Record<string, string>>): string {
  const [, head = '', sent = ''] = /^(a=fmtp:\d+ )(.*)$/.exec(line) ?? [];
  const parameters = new Map<string, string>();
  for (const item of sent.split(';')) {
    const [key = '', ...value] = item.split('=');
    // A bare head yields one empty item, which is skipped here. Joining with "=" restores values
    // that contain that sign.
    if (key.trim()) parameters.set(key.trim(), value.join('=').trim());
  }
  for (const [key, value] of Object.entries(wanted)) parameters.set(key, value);
  return head + [...parameters].map(([key, value]) => `${key}=${value}`).join(';');
}

/** Makes Opus speak: one channel, silence left out, and losses repaired. */
export function tuneOpus(sdp: string, kbps: number): string {
  // The text's own line ending is kept here, and so is whether it ends with one.
  const end = sdp.includes('\r\n') ? '\r\n' : '\n';
  const ends = sdp.endsWith(end);
  const lines = (ends ? sdp.slice(0, -end.length) : sdp).split(end);
  const section = sectionOf(lines, 'audio');
  const types = section ? captured(section, /^a=rtpmap:(\d+) opus\/48000/i).map(([type]) => type!) : [];
  if (!section || types.length === 0) return sdp;
  const wanted = {
    stereo: '0',
    'sprop-stereo': '0',
    useinbandfec: '1',
    usedtx: '1',
    maxplaybackrate: '48000',
    maxaveragebitrate: String(Math.round(kbps * 1000)),
  };
  // Grows with every inserted line, while `from` stays valid, as insertions come after it.
  let { to } = section;
  for (const type of types) {
    const head = `a=fmtp:${type} `;
    const found = lines.findIndex((line, i) => i > section.from && i < to && line.startsWith(head));
    if (found >= 0) {
      lines[found] = withParameters(lines[found]!, wanted);
    } else {
      // Always found, since the types were read from such lines in this section. The new format
      // line goes right below.
      const map = lines.findIndex((line, i) => i > section.from && line.startsWith(`a=rtpmap:${type} `));
      lines.splice(map + 1, 0, withParameters(head, wanted));
      to += 1;
    }
  }
  return lines.join(end) + (ends ? end : '');
}
