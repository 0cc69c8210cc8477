import { type Sql, sql } from '../../database';

const PHONE_NUMBER = `*[6-9]${'[0-9]'.repeat(9)}*`;

/** Replies with somebody's phone number wait for a moderator: only their author sees them, and they don't count. */
export const held = (): Sql => sql`comments.content glob ${PHONE_NUMBER}`;
