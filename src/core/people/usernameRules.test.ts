/*
 * Runs the clean-up of typed text and the local verdict on a whole name against tables of inputs
 * and exact results.
 */
import { cleanUsernameInput, usernameLocalProblem } from './usernameRules';

test.each([
  [' Hello World! ', '_hello_world_'],
  ['Zoë.K', 'zo.k'],
  ['a'.repeat(25), 'a'.repeat(20)],
])('typing %j gives %s', (typed, username) => {
  expect(cleanUsernameInput(typed)).toBe(username);
});

// `admins` passes because bare reserved words must match whole, while `mod_` catches whatever
// starts with it.
test.each([
  ['ab', 'At least 3 characters'],
  ['a'.repeat(21), 'Only lowercase letters, numbers, _ and .'],
  ['quipzyfan', 'That username is reserved'],
  ['mod_zoya', 'That username is reserved'],
  ['admin', 'That username is reserved'],
  ['admins', null],
  ['helpdesk', null],
])('%s: %s', (username, problem) => {
  expect(usernameLocalProblem(username)).toBe(problem);
});
