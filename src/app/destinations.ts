import { type ComponentType, createContext, useContext } from 'react';
import type { AppState } from './state/app_state';

/** A page that only needs the application, or what more it must be given. */
export type Page<Given = object> = ComponentType<{ app: AppState } & Given>;

/**
 * Every page that one space opens in another, and what it must be given. A space never imports another:
 * `const { SettingsScreen } = useDestinations()`, then `navigator.push(<SettingsScreen app={app} />)`.
 * Each space adds its own in `screens/<space>/pages.ts`, loaded when they are first opened.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the spaces fill it.
export interface Destinations {}

/** What a person sees first once signed in, by mode and edition. */
export const homes = [
  'GateScreen',
  'AcadResponsableHome',
  'VacataireHome',
  'TeacherHome',
  'DirectionHome',
  'GuarantorHome',
  'ParentHome',
  'AcademyStudentHome',
  'StudentHome',
] as const;
export type Home = (typeof homes)[number];

/** Pages of other spaces that a home needs without network. Those of its own space always come with it. */
export type OfflinePages = Partial<Record<Home, (keyof Destinations)[]>>;

/** What a `pages.ts` holds. */
export interface Space {
  pages: Partial<Destinations>;
  offline?: OfflinePages;
}

const DestinationsContext = createContext<Destinations | null>(null);

export const DestinationsProvider = DestinationsContext.Provider;

export function useDestinations(): Destinations {
  const destinations = useContext(DestinationsContext);
  if (!destinations) throw new Error('No pages are provided above this component.');
  return destinations;
}
