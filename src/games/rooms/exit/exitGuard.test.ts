import { createExitGuard, type ExitCopy, type ExitGuardConfig, type ExitKind } from './exitGuard';
import { leftToBots } from './leftToBots';

function guarded(kind: ExitKind, choice: unknown, active = true) {
  const log: string[] = [];
  const note = (word: string) => () => void log.push(word);
  let copy: ExitCopy | undefined;
  const config: ExitGuardConfig = {
    kind,
    isActive: () => active,
    async ask(asked) {
      copy = asked;
      if (choice === 'no sheet') throw new Error('no sheet');
      return choice;
    },
    pause: note('pause'),
    resume: note('resume'),
    clear: note('clear'),
    onLeave: (chosen) => log.push(chosen),
    leave: (own) => (own ? own() : log.push('gone')),
  };
  return { guard: createExitGuard(config), log, copy: () => copy, own: note('home') };
}

test.each<[ExitKind, unknown, string[]]>([
  ['room', 'continue', ['pause', 'resume']],
  ['room', 'leave', ['pause', 'leave', 'gone']],
  ['saved', 'save', ['pause', 'save', 'gone']],
  ['saved', 'leave', ['pause', 'clear', 'leave', 'gone']],
  ['fresh', 'leave', ['pause', 'clear', 'leave', 'gone']],
  ['fresh', null, ['pause', 'resume']],
  ['fresh', 'no sheet', ['pause', 'resume']],
])('a %s game, choice %s', async (kind, choice, expected) => {
  const { guard, log } = guarded(kind, choice);
  expect(await guard.request()).toBe(expected.at(-1) === 'gone');
  expect(log).toEqual(expected);
  expect(guard.isAsking()).toBe(false);
});

test('a second request while the sheet is open is dropped', async () => {
  const { guard, log } = guarded('room', 'leave');
  const first = guard.request();
  expect(await guard.request()).toBe(false);
  expect(await first).toBe(true);
  expect(log).toEqual(['pause', 'leave', 'gone']);
});

test('a button leads to its own place, asked or not', async () => {
  const idle = guarded('saved', null, false);
  await idle.guard.request(idle.own);
  expect(idle.log).toEqual(['home']);
  const running = guarded('saved', 'save');
  await running.guard.request(running.own);
  expect(running.log).toEqual(['pause', 'save', 'home']);
});

test('friends go on with the game, where any sit at the table', () => {
  const table = [{ id: 'me', bot: false }, { id: 'bot-golu', bot: true }];
  expect(leftToBots('me', table)).toBe('The bots will finish without you.');
  expect(leftToBots('me', [...table, { id: 'kabir', bot: false }])).toBeUndefined();
});
