/*
 * Checks that the tabs and the menu behind the last one together reach the places a student may
 * open.
 */
import { expect, test } from 'vitest';
import { moreEntries } from './more_entries';
import { studentTabs } from './tabs';

const none = { game: false, careers: false };
const careers = { game: false, careers: true };
const unread = { unreadMessages: 2, unreadNotifications: 0 };

test('every open place has a tab or stands behind the last one', () => {
  for (const rights of [none, careers, { game: true, careers: true }]) {
    // The two lists are joined because the fees move from one to the other: a tab without careers,
    // a menu entry with them.
    const reached = [
      ...studentTabs(rights).map(({ key }) => key),
      ...moreEntries(rights, unread).map((e) => e.section),
    ];
    expect(reached).toEqual(expect.arrayContaining(['frais', 'edt', 'notes', 'messages', 'parametres']));
    expect(reached.includes('opportunites')).toBe(rights.careers);
    expect(reached.includes('defis')).toBe(rights.game);
  }
});
