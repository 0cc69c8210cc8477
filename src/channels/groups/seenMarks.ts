import { isRecord } from '@/core/records/readers';
import { storage } from '@/platform/storage';

const KEY = 'channels.seen';

/** Each group that the user has opened, with the time of its last message then. */
type SeenMarks = Readonly<Record<string, string>>;

export function readSeen(): SeenMarks {
  try {
    const marks: unknown = JSON.parse(storage.getItem(KEY) ?? '{}');
    return isRecord(marks) ? (marks as SeenMarks) : {};
  } catch {
    return {};
  }
}

export function writeSeen(marks: SeenMarks): void {
  try {
    storage.setItem(KEY, JSON.stringify(marks));
  } catch {
    // The row stays marked as new.
  }
}
