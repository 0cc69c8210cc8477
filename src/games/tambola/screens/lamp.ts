/** The light over the table. */
export const LAMP = '#5B2F79';
