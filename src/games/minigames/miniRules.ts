/** The rules that all games of a minute share, under one roof. */
export * from './achievements';
export * from './bestScores';
export * from './catchFoodTier';
export * from './finalWindow';
export * from './miniChance';
export * from './miniGames';
export * from './miniScore';
export * from './scoreCaps';
