/*
 * Serves past papers as a filtered list and as single files. Both routes start from `open`, which
 * refuses a pupil without a class and keeps only the papers of the signed-in establishment, so
 * searches and identifiers work within that set.
 */
import { handPage } from '../attachments';
import { type Asked, paths, refuse, signedIn } from '../frame';
import { plain } from '../plain';
import { pastPapers as papers } from '../records/past_papers';
import { myself } from './myself';

const SESSIONS = { NORMALE: 'Session normale', RATTRAPAGE: 'Session de rattrapage' };

/** Only whoever has a class this year reads them. */
function open(c: Asked) {
  const { classCode } = myself(c);
  if (!classCode) {
    refuse(403, 'ANNALES_RESERVEES', 'Les annales sont réservées aux élèves inscrits cette année.');
  }
  const { establishment } = signedIn(c);
  return {
    myLevel: classCode.split(' ')[0]!,
    all: papers(c.var.school).filter((paper) => paper.establishment === establishment),
  };
}

export const pastPapers = paths();

pastPapers.get('/me/annales', (c) => {
  const { myLevel, all } = open(c);
  // A filter that is missing or empty lets every paper through, and those given must all match.
  const { q = '', level, year, session } = c.req.query();
  const found = all.filter(
    (paper) =>
      plain(paper.title).includes(plain(q)) &&
      (!level || paper.level === level) &&
      (!year || paper.yearLabel === year) &&
      (!session || paper.session === session),
  );
  // The choices come from `all`, not from `found`, so they do not shrink as the pupil narrows the
  // search.
  return c.json({
    myLevel,
    filters: {
      levels: [...new Set(all.map((paper) => paper.level))],
      years: [...new Set(all.map((paper) => paper.yearLabel))],
    },
    total: found.length,
    items: found.map(({ establishment: _, level: __, answer, ...paper }) => ({
      ...paper,
      sessionLabel: SESSIONS[paper.session],
      hasCorrige: answer === 'published',
      corrigeLater: answer === 'later',
    })),
  });
});

pastPapers.get('/me/annales/:id/file', (c) => {
  const paper = open(c).all.find(({ id }) => id === c.req.param('id'));
  const answer = c.req.query('part') === 'CORRIGE';
  // An answer that is not published yet gets the same 404 as an unknown paper. Any `part` other
  // than `CORRIGE` means the paper itself.
  if (!paper || (answer && paper.answer !== 'published')) {
    refuse(404, 'NOT_FOUND', 'Cette épreuve n’existe plus.');
  }
  const title = answer ? `${paper.title} (corrigé type)` : paper.title;
  return handPage(title, [paper.paperTypeLabel, paper.yearLabel]);
});
