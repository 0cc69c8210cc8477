import type { Context } from 'hono';
import type { Database } from '../database';
import { personById } from '../families/people/people';
import { absolute } from '../media/media';
import { asker, type Env } from '../services';
import type { Person } from './room';

/** Whoever asks, as rooms know people. */
export function playerOf(db: Database, c: Context<Env>): Person {
  const { id, username, avatar_url } = personById(db, asker(c))!;
  return { id, name: username, avatar: absolute(c, avatar_url) };
}
