/*
 * Writes questions as CSV and reads CSV or JSON back into checked rows. Both readers turn the text
 * into raw records with row numbers, or refuse the whole file with one error. parseImport then
 * resolves each row's picture, has validateQuestion check the rest, and marks repeats by their
 * hash. Nothing is stored here: the caller gets the verdicts and decides.
 */
import { isRecord, type Raw } from '@/core/records/readers';
import { parseJson } from '@/core/parseJson';
import type { BankQuestion } from './BankQuestion';
import { csvCell, parseCsv } from './csv';
import { qbHash } from './qbHash';
import { questionText, type QuestionValue, validateQuestion } from './validateQuestion';

/** Files of questions, to write them in a spreadsheet and to read them back. */

const MAX_ROWS = 2000;
const POSTER_ID = /^[\w-]{8,64}$/;

type Column = readonly [name: string, read: (question: Partial<BankQuestion>) => string | number | null | undefined];
/**
 * The names are the ones that the import looks for, so a written file can be read back. Lists are
 * joined with the same bar at which questionList splits them.
 */
const COLUMNS: readonly Column[] = [
  ...(['category', 'language', 'difficulty', 'type', 'prompt'] as const).map((name): Column => [name, (question) => question[name]]),
  ['options', ({ options }) => options?.join('|')],
  ['answer', ({ answer }) => answer],
  ['explanation', ({ explanation }) => explanation],
  ['tags', ({ tags }) => tags?.join('|')],
  ['title', ({ title }) => title],
  ['year', ({ year }) => year],
  ['hints', ({ hints }) => hints?.join('|')],
  ['emoji', ({ emoji }) => emoji],
  ['lyric', ({ lyric }) => lyric],
  ['poster_id', ({ posterId }) => posterId],
  ['status', ({ status }) => status],
];

/**
 * An id column comes first when asked for; the import doesn't read it, so ids don't survive the
 * way back.
 */
export function toCsv(questions: readonly Partial<BankQuestion>[], withId = false): string {
  const columns: readonly Column[] = withId ? [['id', ({ id }) => id], ...COLUMNS] : COLUMNS;
  const lines = [columns.map(([name]) => name), ...questions.map((question) => columns.map(([, read]) => csvCell(String(read(question) ?? ''))))];
  return lines.map((cells) => `${cells.join(',')}\r\n`).join('');
}

type Rows = { rows: { row: number; raw: Raw }[]; error?: string };
const refused = (error: string) => ({ rows: [], error });

export function csvToObjects(text: string): Rows {
  const [head, ...lines] = parseCsv(text);
  if (!head) return refused('The file is empty.');
  // Headers typed by hand still match: " Poster-Id " becomes poster_id.
  const names = head.map((name) => name.trim().toLowerCase().replace(/[\s-]+/g, '_'));
  if (!names.includes('answer')) return refused('Header row must include at least "answer" (see the template).');
  // Columns without a name are dropped. A short row gets empty cells, which validateQuestion fills
  // from the defaults.
  const named = (cells: string[]): Raw => Object.fromEntries(names.flatMap((name, i) => (name ? [[name, cells[i] ?? '']] : [])));
  // The header is row 1, so the first question is row 2; in JSON counting starts at 1.
  return { rows: lines.map((cells, i) => ({ row: i + 2, raw: named(cells) })) };
}

function jsonToObjects(text: string): Rows {
  const parsed = parseJson(text);
  if (parsed === null || parsed === undefined) return refused('Not valid JSON.');
  const questions: unknown = isRecord(parsed) ? parsed.questions : parsed;
  if (!Array.isArray(questions)) return refused('JSON must be an array of questions or { "questions": [...] }.');
  // An entry that isn't an object becomes an empty one, so it keeps its row number and gets errors
  // of its own.
  return { rows: questions.map((raw: unknown, i) => ({ row: i + 1, raw: isRecord(raw) ? raw : {} })) };
}

export interface ImportRow {
  row: number;
  ok: boolean;
  value?: QuestionValue;
  hash?: string;
  errors: string[];
  warnings: string[];
  /** The uploaded file that it names as its picture. */
  posterRef?: string;
  posterUrl?: string;
  duplicateOfRow?: number;
}

interface ImportOptions {
  /** Ids of pictures by the names of their files. */
  posters?: Readonly<Record<string, string>>;
  defaults?: Raw;
}

type Poster = { posterId?: string; posterRef?: string; posterUrl?: string; error?: string };

/**
 * Tries an id first, then a web address, then the names of uploaded files. "me.png" can't pass for
 * an id because of its dot, so it must be among the uploads. No reference at all is no error.
 */
function posterOf(reference: string, posters: ReadonlyMap<string, string>): Poster {
  if (!reference) return {};
  if (POSTER_ID.test(reference)) return { posterId: reference };
  if (/^https:\/\//i.test(reference)) return { posterUrl: reference };
  const uploaded = posters.get(reference.toLowerCase());
  if (uploaded) return { posterId: uploaded, posterRef: reference };
  return { error: `poster "${reference}" was not uploaded in this batch` };
}

/** Every row gets its verdict, so that one bad row hides no other. */
export function parseImport(text: string, format: string, { posters = {}, defaults }: ImportOptions = {}): { rows: ImportRow[]; error?: string } {
  const { rows, error } = format === 'json' ? jsonToObjects(text) : csvToObjects(text);
  if (error) return { rows: [], error };
  if (rows.length > MAX_ROWS) return refused(`At most ${MAX_ROWS} rows per import.`);
  // Names are lowered here and in posterOf, so "Me.PNG" finds "me.png".
  const uploaded = new Map(Object.entries(posters).map(([name, id]) => [name.toLowerCase(), id]));
  const firstWith = new Map<string, number>();
  return {
    rows: rows.map(({ row, raw }) => {
      // The picture's names are taken out of the row, so validateQuestion sees only the id found
      // for it, or the default when there is none.
      const { poster, poster_id, posterId: ownId, ...rest } = raw;
      const { posterId, posterRef, posterUrl, error: missing } = posterOf(questionText(poster ?? poster_id ?? ownId), uploaded);
      const read = validateQuestion({ ...rest, posterId }, defaults);
      const errors = [...(missing ? [missing] : []), ...read.errors];
      const { value, warnings } = read;
      // A question that fails validation gets no hash, so no later row can be called a duplicate
      // of it.
      if (!read.ok) return { row, ok: false, errors, warnings };
      const hash = qbHash(value);
      // Goes by the joined errors and not by read.ok, because a missing picture is known only
      // here.
      const verdict: ImportRow = { row, ok: errors.length === 0, value, hash, errors, warnings, posterRef, posterUrl };
      // The map keeps the first row of each hash: if rows 1, 3 and 5 are the same question, 3 and
      // 5 both point to 1.
      const duplicateOfRow = firstWith.get(hash);
      if (duplicateOfRow === undefined) {
        firstWith.set(hash, row);
        return verdict;
      }
      return { ...verdict, ok: false, duplicateOfRow, errors: [...errors, `duplicate of row ${duplicateOfRow}`] };
    }),
  };
}
