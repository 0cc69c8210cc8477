/** All rules of the three board games, for whoever needs several of them. */
export * from './dayRecords';
export * from './winLossDraw';
export * from '../jodi/jodiRules';
export * from '../boxes/boxGrid';
export * from '../boxes/boxRules';
export * from '../boxes/boxBot';
export * from '../boxes/boxLink';
export * from '../xox/xoxVariants';
export * from '../xox/xoxRules';
export * from '../xox/xoxBot';
export * from '../boxes/boxLive';
