/*
 * Registers the two welcome screens, each imported on demand. The props of the presentation come
 * in as a type, which leaves no import behind at run time.
 */
import type { ComponentType } from 'react';
import { page } from '../../page_on_demand';
import type { PresentationProps } from './presentation_screen';

interface WelcomePages {
  QuestionScreen: ComponentType<{ onChoice: (edition: 'SCOLAIRE' | 'ACADEMY') => void; onSkip: () => void }>;
  PresentationScreen: ComponentType<PresentationProps>;
}

/**
 * Merges these screens into the shared Destinations type.
 */
declare module '../../destinations' {
  interface Destinations extends WelcomePages {}
}

export const pages: WelcomePages = {
  QuestionScreen: page(() => import('./question_screen'), 'QuestionScreen'),
  PresentationScreen: page(() => import('./presentation_screen'), 'PresentationScreen'),
};
