/*
 * Pins down the date label, the pending check, the input rules behind the main button, and the
 * wording of mail and errors.
 */
import {
  canConfirm,
  cleanCode,
  codeReady,
  deletionDateLabel,
  deletionErrorMessage,
  mailtoDeletion,
  pendingDeletion,
  primaryAction,
} from './deletionRules';

test('the date as people say it', () => {
  expect([null, '', 'soon'].map(deletionDateLabel)).toEqual(Array(3).fill('in 7 days'));
  // Noon UTC keeps the label on the 14th in time zones from UTC-12 to UTC+11.
  expect(deletionDateLabel('2026-03-14T12:00:00Z')).toBe('Sat, 14 Mar');
});

// Both the type and the content count: the number 7 is refused although a Date could be made of
// it.
test.each([
  [undefined, false],
  [{}, false],
  [{ deletion_scheduled_for: 'soon' }, false],
  [{ deletion_scheduled_for: 7 }, false],
  [{ deletion_scheduled_for: '2026-03-14T12:00:00Z' }, true],
])('%j waits for its deletion: %s', (profile, pending) => {
  expect(pendingDeletion(profile)).toBe(pending);
});

test('the button goes on only with a whole code and the exact word', () => {
  // Eight digits are typed, and the last two are cut off.
  expect(cleanCode('12-34 56-78')).toBe('123456');
  expect([codeReady('12345'), codeReady('1 2 3 4 5 6')]).toEqual([false, true]);
  expect([' DELETE ', 'delete', 'DELETE!'].map(canConfirm)).toEqual([true, false, false]);
  // A missing e-mail address wins over the step, and three digits leave the verify button
  // disabled.
  expect([
    primaryAction('verified', false, '', ''),
    primaryAction('explain', true, '', ''),
    primaryAction('code-sent', true, '', '123'),
    primaryAction('verified', true, 'DELETE', ''),
  ].map(({ kind, enabled }) => [kind, enabled])).toEqual([['email', true], ['send', true], ['verify', false], ['delete', true]]);
});

test('mail and errors', () => {
  expect(mailtoDeletion(null)).toMatch(/Account%20ID:%20$/);
  expect(deletionErrorMessage('processing', 'Oops')).toMatch(/no longer be restored/);
  // Every plain object inherits toString, so this code would find a function if the lookup didn't
  // insist on own keys.
  expect([deletionErrorMessage('toString', 'Oops'), deletionErrorMessage(null, 'Oops')]).toEqual(['Oops', 'Oops']);
});
