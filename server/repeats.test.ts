import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { startTown } from './testing';

test('a message whose answer got lost is there once, though the server restarted before it was sent again', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'quipzy-'));
  const file = path.join(folder, 'town.sqlite');
  const content = 'Reached. Where are you?';
  const sent: string[] = [];
  for (let start = 0; start < 2; start += 1) {
    const town = await startTown({ file });
    const headers = { authorization: `Bearer ${await town.tokenOf('zoya')}`, 'x-idempotency-key': 'reached' };
    const kabir = (await town.ask('kabir', 'GET', '/v1/me')).me.id;
    const answer = await fetch(`${town.url}/v1/dm/${kabir}`, { method: 'POST', headers, body: JSON.stringify({ content }) });
    sent.push((await answer.json()).message.id);
    const { messages } = await town.ask('zoya', 'GET', `/v1/dm/${kabir}`);
    expect(messages.filter((message: { content: string }) => message.content === content)).toHaveLength(1);
    await town.close();
  }
  expect(sent[1]).toBe(sent[0]);
  rmSync(folder, { recursive: true });
});
