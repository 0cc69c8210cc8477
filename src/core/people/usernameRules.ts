const USERNAME_MIN = 3;
export const USERNAME_MAX = 20;

const RESERVED_PREFIXES = ['roaster_', 'quipzy', 'admin_', 'support_', 'official', 'staff_', 'mod_'];
const RESERVED_NAMES = [
  'admin', 'support', 'moderator', 'mod', 'mods', 'staff', 'help', 'security', 'team', 'root', 'system',
]; // prettier-ignore

/** The username in what somebody types. */
export const cleanUsernameInput = (text: string): string =>
  text
    .toLowerCase()
    .replace(/\s+/g, '_')
    .replace(/[^a-z0-9_.]/g, '')
    .slice(0, USERNAME_MAX);

export const isUsername = (text: string): boolean => /^[a-z0-9_.]{3,20}$/.test(text);

/** The first rule that the name breaks, as far as the phone can tell. */
export function usernameLocalProblem(username: string): string | null {
  if (username.length < USERNAME_MIN) return `At least ${USERNAME_MIN} characters`;
  if (!isUsername(username)) return 'Only lowercase letters, numbers, _ and .';
  const reserved = RESERVED_NAMES.includes(username) || RESERVED_PREFIXES.some((prefix) => username.startsWith(prefix));
  return reserved ? 'That username is reserved' : null;
}
