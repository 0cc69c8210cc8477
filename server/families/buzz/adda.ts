import { addaPath } from '@/buzz/adda/addaRoutes';
import { sql } from '../../database';
import { asker, type Services } from '../../services';
import { addaFans } from './addaFans';
import { addaPolls } from './addaPolls';
import { addaTakes } from './addaTakes';
import { buzzLives, isLive } from './buzzLives';
import { pageBySlug } from './buzzPages';
import { KARMA_TABLES, visit } from './karma';
import { tribeOf, tribes } from './tribes';

/** Where the crowd of a page meets. */
export function adda(services: Services): void {
  const { app, db } = services;
  db.tables(KARMA_TABLES);
  tribes(services);
  addaTakes(services);
  addaPolls(services);
  addaFans(services);
  buzzLives(services);

  app.get(addaPath.pattern, (c) => {
    const me = asker(c);
    const { id } = pageBySlug(db, me, c.req.param('slug')!);
    return c.json({
      is_live: isLive(db, id),
      tribes: db.all(sql`select department, batch_year, count(*) as n from tribes where page = ${id} group by department, batch_year order by n desc, department`),
      mine: tribeOf(db, id, me),
      streak: visit(db, id, me),
    });
  });
}
