/** How many films and songs the tables hold, known here so that no list has to load them. */
export const CINEMA_COUNTS = { films: 618, songs: 410 };
