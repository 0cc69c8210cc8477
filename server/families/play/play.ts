/*
 * Sets up everything around playing: it creates the tables for plays, earnings, leagues and
 * streaks, registers the smaller parts of the family, and adds the routes for finished games,
 * streak, quests, chest and league. A finished game goes from the request through the score cap to
 * recordPlay, which moves all the rest. The other routes read what that left behind, and the chest
 * adds its own XP and freeze.
 */
import { leaguePath, questChestPath, questsPath, streakPath } from '@/core/play/engageRoutes';
import { gameCompletePath } from '@/core/rest/routes';
import { GAME_SCORE_CAPS } from '@/games/minigames/scoreCaps';
import { indiaDay } from '../../indiaDays';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { Refusal } from '../../refusal';
import { matchJustBooked } from '../../rooms/matches';
import { asker, type Services } from '../../services';
import { dailyContent } from './dailyContent';
import { questions } from './questions';
import { earn, EARNING_TABLES } from './earnings';
import { gameBoards } from './gameBoards';
import { gameShelf } from './gameShelf';
import { LEAGUE_TABLES, leagueOf } from './league';
import { CHEST, questsOf } from './quests';
import { PLAY_TABLES, recordPlay } from './recordPlay';
import { addFreeze, STREAK_TABLES, streakOf } from './streaks';
import { cricket } from './cricket';
import { movieAuction } from './movieAuction';
import { topTenSolo } from './topTenSolo';

/**
 * In a Map, a game id from the phone such as "constructor" finds nothing, where a plain object
 * would give an inherited member.
 */
const MOST = new Map(Object.entries(GAME_SCORE_CAPS));

/** What ties the games together. */
export function play(services: Services): void {
  const { app, db, now } = services;
  db.tables(PLAY_TABLES + EARNING_TABLES + LEAGUE_TABLES + STREAK_TABLES);
  gameBoards(services);
  gameShelf(services);
  dailyContent(services);
  questions(services);
  topTenSolo(services);
  movieAuction(services);
  cricket(services);

  app.post(gameCompletePath.pattern, async (c) => {
    const input = await readInput(c);
    const game = input.text('gameId', { min: 1, max: 80 });
    const rounds = Math.round(input.number('rounds', { min: 0, max: 1000 }));
    // A missing score stays null, not 0, so it can't become anybody's best. A game without a cap
    // keeps what was sent.
    const score = input.has('score') ? Math.min(input.number('score'), MOST.get(game) ?? Infinity) : null;
    const level = input.text('difficulty', { max: 20 }) || null;
    const person = asker(c);
    // Who says how many played on the phone means a game of its own, not the match that a room has just booked.
    const match = input.has('players') ? undefined : matchJustBooked(db, person, game);
    // If this person's match is already recorded, recordPlay stores no second play and the award
    // is 0.
    return c.json(recordPlay(db, { person, game, rounds, score, level, at: now(), match }));
  });

  app.get(streakPath.pattern, (c) => c.json(streakOf(db, asker(c))));
  app.get(questsPath.pattern, (c) => c.json(questsOf(db, asker(c))));
  app.post(questChestPath.pattern, (c) => {
    const me = asker(c);
    const { chest } = questsOf(db, me);
    if (!chest.ready) throw new Refusal(409, 'not_ready', chest.claimed ? 'You have opened it today.' : 'Finish the quests first.');
    db.together(() => {
      // The key CHEST is what questsOf looks for among the day's earnings to tell that the chest
      // was claimed, so both must use the same key and the same day.
      earn(db, { person: me, day: indiaDay(), xp: chest.xp, at: now(), once: CHEST });
      addFreeze(db, me);
    });
    return c.json({ xp: chest.xp, freeze: true });
  });

  // Avatars are stored as paths, and the full address depends on the request, so leagueOf gets a
  // function that closes over it.
  app.get(leaguePath.pattern, (c) => c.json(leagueOf(db, asker(c), (path) => absolute(c, path))));
}
