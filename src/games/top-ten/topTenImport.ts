/*
 * Reads many lists at once from JSON or CSV and reports on each one separately. Both readers bring
 * the text to the same shape, raw lists with row numbers, which then pass through
 * `validateTopTenList`. A hash of the prompt finds lists that ask the same thing within one
 * import. A file that can't be read at all gives a single error and no rows, whereas a bad list
 * spoils only its own row.
 */
import { isRecord, type Raw } from '@/core/records/readers';
import { ttTokens } from '../answers/ttMatch';
import { type TopTenList, type TtDefaults, validateTopTenList } from './topTenList';

export interface TtImportRow {
  row: number;
  ok: boolean;
  errors: string[];
  warnings: string[];
  value?: TopTenList;
  hash?: string;
  duplicateOfRow?: number;
}

export interface TtImport {
  rows: TtImportRow[];
  error?: string;
}

export const TT_IMPORT_MAX = 500;

/**
 * `Math.imul` gives signed numbers; the shift makes them unsigned, so -1 becomes ffffffff. The
 * padding keeps every half at eight digits.
 */
const hex = (hash: number) => (hash >>> 0).toString(16).padStart(8, '0');

/** Prompts that ask the same, however they are written, hash alike. */
export function ttHash(prompt: string): string {
  const text = ttTokens(prompt).join(' ');
  let [h1, h2] = [0x811c9dc5, 0x01000193 ^ text.length];
  for (let i = 0; i < text.length; i += 1) {
    h1 = Math.imul(h1 ^ text.charCodeAt(i), 0x01000193);
    h2 = Math.imul(h2 ^ text.charCodeAt(i), 0x5bd1e995);
  }
  return `t${hex(h1)}${hex(h2)}`;
}

const withoutMark = (text: string) => text.replace(/^\uFEFF/, '');

export function parseCsvRows(csv: string): string[][] {
  const text = withoutMark(csv);
  const rows: string[][] = [];
  let [row, field, quoted] = [[] as string[], '', false];
  const endRow = () => {
    rows.push([...row, field]);
    [row, field] = [[], ''];
  };
  for (let i = 0; i < text.length; i += 1) {
    const char = text[i]!;
    if (char === '"') {
      // Inside quotes a doubled quote stands for one: the index skips ahead and the second is
      // added to the field. Any other quote only opens or closes.
      if (quoted && text[i + 1] === '"') field += text[(i += 1)];
      else quoted = !quoted;
    } else if (quoted) field += char;
    else if (char === ',') {
      row.push(field);
      field = '';
    } else if (char === '\n' || char === '\r') {
      // A carriage return and line feed together end one row, not two.
      if (char === '\r' && text[i + 1] === '\n') i += 1;
      endRow();
    } else field += char;
  }
  // The last row may lack a line break; after a final break both are empty and no row is added.
  if (field || row.length) endRow();
  return rows.filter((fields) => fields.some((value) => value.trim()));
}

function rawFromCsv(header: readonly string[], fields: readonly string[]): Raw {
  const raw: Raw = {};
  const answers = new Map<number, string>();
  header.forEach((name, column) => {
    const value = fields[column]?.trim();
    if (!value) return;
    const place = /^answer(\d+)$/.exec(name)?.[1];
    if (place === undefined) raw[name] = value;
    else if (Number(place) > 0) answers.set(Number(place), value);
  });
  // The number in the header decides the place, not the column. Empty cells were skipped, so with
  // a blank `answer4` the later answers move up and the list fails for having nine.
  return { ...raw, answers: [...answers].sort(([a], [b]) => a - b).map(([, value]) => value) };
}

type Read = { lists: { row: number; raw: unknown }[] } | { error: string };

function readJson(text: string): Read {
  let data: unknown;
  try {
    data = JSON.parse(withoutMark(text));
  } catch {
    return { error: 'Not valid JSON' };
  }
  const lists = isRecord(data) ? data.lists : data;
  if (!Array.isArray(lists)) return { error: 'JSON must be an array of lists or {"lists":[...]}' };
  return { lists: lists.map((raw, i) => ({ row: i + 1, raw })) };
}

function readCsv(text: string): Read {
  const [first, ...rest] = parseCsvRows(text);
  if (!first) return { error: 'The file is empty' };
  const header = first.map((name) => name.toLowerCase().replace(/\s+/g, ''));
  if (!header.includes('prompt')) return { error: 'Missing "prompt" header. Download the template.' };
  // The header is row 1. Rows are counted after blank ones were dropped.
  return { lists: rest.map((fields, i) => ({ row: i + 2, raw: rawFromCsv(header, fields) })) };
}

export function parseTopTenImport(text: string, format: string, defaults: TtDefaults = {}): TtImport {
  const read = format === 'json' ? readJson(text) : readCsv(text);
  if ('error' in read) return { rows: [], error: read.error };
  if (read.lists.length > TT_IMPORT_MAX) return { rows: [], error: `At most ${TT_IMPORT_MAX} lists per import` };
  const asked = new Map<string, number>();
  const rows = read.lists.map(({ row, raw }): TtImportRow => {
    const result = validateTopTenList(raw, defaults);
    // A list that fails is not remembered, so a later one with the same prompt isn't called its
    // duplicate.
    if (!result.ok) return { row, ...result };
    const hash = ttHash(result.value.prompt);
    const earlier = asked.get(hash);
    // `ok: false` must follow the spread to override the result. The earlier row stays in the map,
    // so a third copy also names the first.
    if (earlier !== undefined) return { row, ...result, ok: false, hash, errors: [`same prompt as row ${earlier}`], duplicateOfRow: earlier };
    asked.set(hash, row);
    return { row, ...result, hash, errors: [] };
  });
  return { rows };
}
