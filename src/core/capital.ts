/** With a capital first letter; the others stay. */
export const capital = <Words extends string>(text: Words) => (text.charAt(0).toUpperCase() + text.slice(1)) as Capitalize<Words>;
