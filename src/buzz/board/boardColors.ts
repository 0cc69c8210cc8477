/** The two colours that every Buzz screen shares, whatever the scheme. */
export const ORANGE = '#FF8A00';
export const ESPRESSO = '#1A0E08';
