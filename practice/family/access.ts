/*
 * Shows a family which relatives follow its children and lets it open or close sections for them.
 * Links are not stored: `linksOf` derives them from the school's people at each request, and both
 * the list and the change route look there, so a link outside one's own family cannot be reached.
 * The rights themselves live in the record that `openedTo` returns, which `childrenOf` also reads
 * when the relative signs in.
 */
import { type Asked, memory, nothing, paths, refuse, signedIn, textsOf } from '../frame';
import type { Person } from '../people';
import { usualName } from '../pupils';
import { type Child, mayRead, myChildren } from './children';
import { openedTo, type Right } from './rights';

interface Section {
  label: string;
  /** Whether the school lets guardians open it to others. */
  schoolAllows: boolean;
}

const SECTIONS: Record<Right, Section> = {
  presences: { label: 'Présences et emploi du temps', schoolAllows: true },
  notes: { label: 'Notes et devoirs', schoolAllows: true },
  messages: { label: 'Messages et rendez-vous', schoolAllows: true },
  finances: { label: 'Paiements', schoolAllows: false },
};

const NOTICE =
  'Un proche peut maintenant suivre votre enfant avec son propre compte. Vous choisissez ce qu’il voit.';

/** Who has read the notice. */
const informed = memory(() => new Set<string>());

interface Link {
  id: string;
  child: Child;
  relative: Person;
}

/** Only legal guardians have any. */
function linksOf(c: Asked): Link[] {
  // A relative gets an empty list, so his attempts to change a link end in 404.
  if (signedIn(c).relative) return [];
  return myChildren(c).flatMap((child) => {
    const attached = c.var.school.people.filter(
      ({ relative, children }) => relative && children.includes(child.studentId),
    );
    // Built from both ids, so it stays the same between requests: pal-parent.proche and pal-el-1
    // give lien-pal-parent.proche-pal-el-1.
    return attached.map((relative) => ({ id: `lien-${relative.id}-${child.studentId}`, child, relative }));
  });
}

export const access = paths();

access.get('/me/family-access', (c) => {
  const me = signedIn(c);
  const links = linksOf(c);
  const children = me.relative ? [] : myChildren(c);
  return c.json({
    notice: links.length === 0 || informed(c.var.school).has(me.id) ? null : NOTICE,
    children: children.map((child) => ({
      student: usualName(child),
      others: links
        .filter((link) => link.child.studentId === child.studentId)
        .map(({ id, relative }) => ({
          linkId: id,
          name: relative.name,
          sections: Object.entries(SECTIONS).map(([section, { label, schoolAllows }]) => ({
            section,
            label,
            schoolAllows,
            authorized: openedTo(c.var.school, relative, child.studentId)[section as Right],
            youHaveIt: mayRead(child, section as Right),
          })),
        })),
    })),
  });
});

access.post('/me/family-access/notice/dismiss', (c) => {
  informed(c.var.school).add(signedIn(c).id);
  return nothing(c);
});

// The pattern admits two words, so whatever is not `grant` below is `revoke`.
access.post('/me/family-access/:link/:change{grant|revoke}', async (c) => {
  const { section } = await textsOf(c, 'section');
  const link = linksOf(c).find(({ id }) => id === c.req.param('link'));
  // `hasOwn` turns away inherited names such as `toString`, which makes the cast below hold.
  if (!link || !Object.hasOwn(SECTIONS, section)) refuse(404, 'NOT_FOUND', 'Cet accès n’existe pas.');
  const right = section as Right;
  const open = c.req.param('change') === 'grant';
  // This check and the next one concern opening alone; closing a section is possible whatever the
  // school or one's own rights say.
  if (open && !SECTIONS[right].schoolAllows) {
    refuse(403, 'SECTION_RESERVED', 'L’établissement réserve cette rubrique aux responsables légaux.');
  }
  if (open && !mayRead(link.child, right)) {
    refuse(403, 'RIGHT_REFUSED', 'Vous ne pouvez ouvrir que ce que vous voyez vous-même.');
  }
  // Changes the shared record in place, so the relative's next request already follows it.
  openedTo(c.var.school, link.relative, link.child.studentId)[right] = open;
  return nothing(c);
});
