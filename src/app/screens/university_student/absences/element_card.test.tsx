/*
 * Checks the words ElementCard shows for a teaching without missed sessions, for sessions outside
 * a teaching, for a refused justification and for a late arrival. A row of the table pairs an
 * element with the texts that must be visible.
 */
import { expect, test } from 'vitest';
import { page as browser } from 'vitest/browser';
import { showScreen } from '../../../../testing/show_screen';
import { ElementCard } from './element_card';

/**
 * The rows add a status to this session. Its 1.5 hours must come out as '1,5 h'.
 */
const session = { date: '2025-03-05', start: '08:00', end: '10:00', hours: 1.5 };

test.each([
  [
    { elementCode: 'INF201', elementName: 'Réseaux', marks: 2 },
    ['INF201 · Réseaux', 'Aucune absence ni aucun retard dans cet enseignement.'],
  ],
  [
    { elementCode: null, absent: 1, items: [{ ...session, status: 'ABSENT', sessionType: 'TD' }] },
    ['Autres séances', '5 mars 2025 · TD · 08:00 – 10:00', 'Absent · 1,5 h · non justifiée'],
  ],
  [
    {
      elementCode: 'INF201',
      items: [{ ...session, status: 'ABSENT', justification: { label: 'Refusé', status: 'REFUSE' } }],
    },
    ['Absent · 1,5 h', 'Refusé'],
  ],
  [
    { elementCode: 'INF201', items: [{ ...session, status: 'RETARD' }] },
    ['5 mars 2025 · 08:00 – 10:00', 'En retard · compté présent'],
  ],
])('%o', async (element, words) => {
  await showScreen(<ElementCard element={element} onJustify={() => {}} />);
  // The exact match matters: 'Absent · 1,5 h' would otherwise also be found inside 'Absent · 1,5 h
  // · non justifiée'.
  for (const said of words) await expect.element(browser.getByText(said, { exact: true })).toBeVisible();
});
