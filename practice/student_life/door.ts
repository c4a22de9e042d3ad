import { paths, refuse } from '../frame';
import { myself } from '../pupil/myself';

/** Stands before the whole game: the word of the day leads pupils there too. */
export const door = paths();

door.use('/academy/jeu/life/*', async (c, next) => {
  myself(c);
  if (!c.var.school.control.lifeClosed) return next();
  if (c.req.method === 'GET') return c.json({ enabled: false });
  refuse(403, 'VIE_NON_OUVERT', 'Le jeu de la vie n’est pas encore ouvert.');
});
