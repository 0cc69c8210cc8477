/** The evening behind the jar, from above. */
export const GROUND: readonly [string, string, string] = ['#2A1240', '#4B1E5E', '#1C0D2C'];
