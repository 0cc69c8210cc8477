import { createServer } from './createServer';
import { RESIDENTS } from './rooms/invites';

async function main() {
  RESIDENTS.on = true;
  const server = await createServer({
    port: Number(process.env.PORT || 8787),
    file: process.env.QUIPZY_DATA || '.local/quipzy.sqlite',
  });
  console.log(`The local server listens on ${server.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => void server.close().then(() => process.exit(0)));
  }
}

void main();
