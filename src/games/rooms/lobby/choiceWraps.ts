/** Too many options, or too long ones, for one bar. */
export const choiceWraps = (options: readonly { label: string }[]): boolean =>
  options.length > 4 || options.reduce((length, { label }) => length + label.length, 0) > 34;
