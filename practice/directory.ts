import { Hono } from 'hono';
import { ESTABLISHMENTS } from './establishments';

/** A code that always answers "too many searches". */
export const IMPATIENT_CODE = 'patience';

/** The directory that turns an establishment's code into its server's address; `addressOf` knows who is where. */
export function createPracticeDirectory(addressOf: (code: string) => string | undefined) {
  const directory = new Hono();
  directory.get('/api/v1/annuaire/:code', (c) => {
    const code = c.req.param('code');
    if (code === IMPATIENT_CODE)
      return c.json({ message: 'Trop de recherches : réessayez dans une minute.' }, 429);
    const place = ESTABLISHMENTS.find((one) => one.code === code);
    const url = addressOf(code);
    if (!place || !url) return c.json({ message: 'Aucun établissement n’a ce code.' }, 404);
    return c.json({ code, name: place.name, url });
  });
  return { fetch: async (request: Request): Promise<Response> => directory.fetch(request) };
}
