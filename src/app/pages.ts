import type { Destinations, Home, Space } from './destinations';

/** What each folder of `screens` lists in its `pages.ts`: a new one is found by itself. */
const spaces = Object.values(import.meta.glob<Space>('./screens/*/pages.ts', { eager: true }));

export const pages = Object.assign({}, ...spaces.map((space) => space.pages)) as Destinations;

/** The pages to load with a home, so that they open without network: those of its space, and what it needs of others. */
export function pagesWithHome(home: Home): (keyof Destinations)[] {
  const space = spaces.find((one) => home in one.pages);
  return [...(Object.keys(space?.pages ?? {}) as (keyof Destinations)[]), ...(space?.offline?.[home] ?? [])];
}
