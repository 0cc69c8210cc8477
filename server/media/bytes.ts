import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** Files by name, in a folder or in memory. Names are our own hashes, never text from outside. */
export interface Bytes {
  read: (name: string) => Buffer | undefined;
  write: (name: string, content: Buffer) => void;
  remove: (name: string) => void;
}

export function inMemory(): Bytes {
  const files = new Map<string, Buffer>();
  return {
    read: (name) => files.get(name),
    write: (name, content) => void files.set(name, content),
    remove: (name) => void files.delete(name),
  };
}

export function inFolder(folder: string): Bytes {
  mkdirSync(folder, { recursive: true });
  return {
    read(name) {
      try {
        return readFileSync(path.join(folder, name));
      } catch {
        return undefined;
      }
    },
    write: (name, content) => writeFileSync(path.join(folder, name), content),
    remove: (name) => rmSync(path.join(folder, name), { force: true }),
  };
}
