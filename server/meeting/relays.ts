import { createHmac } from 'node:crypto';

const TTL_S = 3600;

/**
 * What passes calls on where phones can't reach each other: a `coturn` with `use-auth-secret`, named by `QUIPZY_TURN`
 * (`turn:192.168.1.5:3478`) and `QUIPZY_TURN_SECRET`. On one machine or network nobody needs it.
 */
export function relaysFor(person: string, now: number) {
  const { QUIPZY_TURN: address, QUIPZY_TURN_SECRET: secret } = process.env;
  if (!address || !secret) return { iceServers: [], ttl: 0 };
  const username = `${Math.floor(now / 1000) + TTL_S}:${person}`;
  const credential = createHmac('sha1', secret).update(username).digest('base64');
  return { iceServers: [{ urls: [address], username, credential }], ttl: TTL_S };
}
