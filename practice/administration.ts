import { type Establishment, isGroup, type School } from './establishments';
import { png } from './files';
import { type Asked, file, paths, refuse } from './frame';

/** The sign-in page that each school publishes for its direction and its staff. */
export const administration = paths();

administration.get('/auth/administration/page', (c) => {
  const { place, school } = pageAsked(c);
  const group = isGroup(place);
  return c.json({
    tenant: place.code,
    school: group ? school.id : null,
    name: school.name,
    city: school.city,
    edition: school.edition,
    primary: school.primary,
    accent: school.accent,
    initials: school.initials,
    logo: school.logo,
    path: `/administration/${place.code}${group ? `/${school.id}` : ''}`,
  });
});

/** A school in its own colours: a disc on a field. */
administration.get('/auth/administration/logo', async (c) => {
  const { school } = pageAsked(c);
  if (!school.logo) refuse(404, 'NOT_FOUND', 'Cette école n’a pas de logo.');
  const field = colour(school.primary!);
  const disc = colour(school.accent!);
  const bytes = await png(128, 128, (x, y) => (Math.hypot(x - 63.5, y - 63.5) < 40 ? disc : field));
  return file(bytes, 'logo.png', 'image/png');
});

function colour(hexadecimal: string): [number, number, number] {
  const value = Number.parseInt(hexadecimal.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** By establishment code, by school, or by neither on a server that has one school only. */
function pageAsked(c: Asked): { place: Establishment; school: School } {
  const { tenant, school: wanted } = c.req.query();
  const places = c.var.school.establishments.filter(({ code }) => tenant === undefined || code === tenant);
  const pages = places.flatMap((place) =>
    place.schools
      .filter(({ id }) => wanted === undefined || id === wanted)
      .map((school) => ({ place, school })),
  );
  const [page, ...others] = pages;
  if (!page) refuse(404, 'ADMIN_PAGE_UNKNOWN', 'Aucune page de connexion à cette adresse.');
  if (others.length > 0)
    refuse(400, 'SCHOOL_REQUIRED', 'Plusieurs écoles ont une page ici : précisez laquelle.');
  return page;
}
