import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';

const KEY = 'channels.seen';

/** Each group that the user has opened, with the time of its last message then. */
type SeenMarks = Readonly<Record<string, string>>;

export function readSeen(): SeenMarks {
  const marks = readJson(KEY);
  return isRecord(marks) ? (marks as SeenMarks) : {};
}

export const writeSeen = (marks: SeenMarks): void => void writeJson(KEY, marks);
