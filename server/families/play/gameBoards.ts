/*
 * Builds a game's leaderboard from the stored plays on every request. One inner function queries a
 * span of days and passes the results to rankBoard; the weekly board runs it a second time for the
 * week before, to show where everybody stood.
 */
import { gameBoardPath } from '@/games/boards/boardRoutes';
import { boardIdOf, boardMetric, boardWeekStart, parseBoardPeriod, rankBoard, rankValue, weekEndsAt } from '@/games/boards/boardRules';
import { serverNow } from '../../clock';
import { sql } from '../../database';
import { indiaDay, weekStart } from '../../indiaDays';
import { absolute } from '../../media/media';
import { asker, type Services } from '../../services';
import { type Person, reachable } from '../people/people';

/**
 * Limits only the entries sent; total and the asker's own rank cover the whole board.
 */
const SHOWN = 50;
/**
 * A day number far beyond any real one, which leaves the span open at its end.
 */
const NEVER = 1e9;

/** The best of everybody, in the week or ever. */
export function gameBoards({ app, db }: Services): void {
  app.get(gameBoardPath.pattern, (c) => {
    const me = asker(c);
    const game = boardIdOf(c.req.param('gameId')!);
    const period = parseBoardPeriod(c.req.query('period'));
    const metric = boardMetric(game);
    // A condition that both queries below reuse. The friends board has to name the asker too, who
    // isn't among their own friends.
    const seen = c.req.query('scope') === 'friends' ? sql`(person = ${me} or person in (select friend from friends where person = ${me}))` : reachable(me, sql`person`);

    // Includes from but not before, so two neighbouring weeks share no day.
    function ranked(from: number, before: number) {
      if (metric.kind === 'none') return [];
      // Wins arrive as one row per person, with the time of the latest; scores arrive as one row
      // per play.
      const results =
        metric.kind === 'wins'
          ? sql`select person, count(*) as value, max(at) as at from plays where game = ${game} and won and ranked and day >= ${from} and day < ${before} and ${seen} group by person`
          : sql`select person, score as value, at from plays where game = ${game} and score is not null and ranked and day >= ${from} and day < ${before} and ${seen}`;
      const rows = db.all<{ person: string; value: number; at: string }>(results);
      return rankBoard(rows.map(({ person, value, at }) => ({ userId: person, value, at, rankValue: rankValue(metric.kind, value) })));
    }

    const isWeek = period === 'week';
    const monday = weekStart(indiaDay());
    const board = ranked(isWeek ? monday : 0, NEVER);
    // Stays empty for the board of all time, where every prevRank is therefore null.
    const before = new Map(isWeek ? ranked(monday - 7, monday).map(({ userId, rank }) => [userId, rank]) : []);
    const personOf = (id: string) => db.get<Person>(sql`select * from people where id = ${id}`)!;
    const mine = board.find(({ userId }) => userId === me);
    // Ranks start at 1 and indexes at 0: for rank 3 the person above is at index 1. Rank 1 looks
    // at index -1 and finds nobody.
    const above = mine && board[mine.rank - 2];
    return c.json({
      metric,
      resetsAt: isWeek ? weekEndsAt(boardWeekStart(serverNow())) : null,
      entries: board.slice(0, SHOWN).map(({ userId, rank, value }) => {
        const { username, avatar_url, verified, show_city, city } = personOf(userId);
        const face = { username, avatarUrl: absolute(c, avatar_url), verified: verified === 1, place: show_city ? city : null };
        return { rank, userId, ...face, value, prevRank: before.get(userId) ?? null, me: userId === me };
      }),
      total: board.length,
      me: mine
        ? { rank: mine.rank, value: mine.value, prevRank: before.get(me) ?? null, above: above ? { value: above.value, username: personOf(above.userId).username } : null }
        : null,
    });
  });
}
