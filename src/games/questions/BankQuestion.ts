import { isRecord, numOrNull, str, strOrNull, texts } from '@/core/records/readers';

/** A question as all quizzes share it, wherever it was written. */
export interface BankQuestion {
  /** "b-…" came with the app, "zir-…" was made up on the phone. */
  id: string;
  category: string;
  language: string;
  /** 1 to 5. */
  difficulty: number;
  /** "mcq" and "truefalse" have their answer among the options; "input" is typed. */
  type: string;
  prompt: string;
  options: string[];
  answer: string;
  explanation: string | null;
  tags: string[];
  hints: string[];
  emoji: string | null;
  title: string | null;
  year: number | null;
  lyric: string | null;
  posterId: string | null;
  posterUrl?: string;
  status?: string;
}

/** As much of one as a board shows. */
export type Question = Pick<BankQuestion, 'id' | 'prompt' | 'options' | 'answer' | 'explanation' | 'posterUrl'> & Partial<Pick<BankQuestion, 'emoji' | 'title'>>;

/** What a server or the phone's storage holds; null for what is no question. */
export function bankQuestion(item: unknown): BankQuestion | null {
  if (!isRecord(item) || typeof item.id !== 'string' || typeof item.prompt !== 'string' || typeof item.answer !== 'string') return null;
  const url = strOrNull(item.posterUrl);
  return {
    id: item.id,
    category: str(item.category),
    language: str(item.language),
    difficulty: numOrNull(item.difficulty) ?? 1,
    type: str(item.type),
    prompt: item.prompt,
    options: texts(item.options),
    answer: item.answer,
    explanation: strOrNull(item.explanation),
    tags: texts(item.tags),
    hints: texts(item.hints),
    emoji: strOrNull(item.emoji),
    title: strOrNull(item.title),
    year: numOrNull(item.year),
    lyric: strOrNull(item.lyric),
    posterId: strOrNull(item.posterId),
    ...(url?.startsWith('https://') && { posterUrl: url }),
  };
}

/** Whether it can be answered by a tap. */
export const mcqOnly = ({ type, options, answer }: Pick<BankQuestion, 'type' | 'options' | 'answer'>): boolean =>
  (type === 'mcq' || type === 'truefalse') && options.length >= 2 && options.includes(answer);
