/*
 * Turns the registrar's tasks into rows, with a table that supplies the look and a title built
 * from the number of cases. Kinds outside the table keep the title they were sent with and get a
 * general look. The rows then decide the closing sentence: it names those of three chosen kinds
 * that have no row. Two small readers of the same answer give the number of cards to print and the
 * steps of registration.
 */
import { count, objects } from '../../../../../core/server/readers';
import { counted } from '../../../../format/amounts';
import { capFirst, ds } from '../../../../format/texts';
import type { AcademyAnswers } from '../academy_data';
import type { AcadTodo, AcadTodos } from './acad_todo';

interface RegistrarTask extends Pick<AcadTodo, 'icon' | 'tone' | 'action'> {
  title: (many: number) => string;
}

/**
 * The keys are the kinds as the school sends them; a kind added here gets its own wording instead
 * of the title sent.
 */
const kinds: Record<string, RegistrarTask> = {
  VALIDER_IA: {
    icon: 'user-check',
    tone: 'brand',
    action: 'Valider',
    // Both plural words are spelled out because the adjective has to agree as well: 3 gives
    // "Valider 3 inscriptions administratives".
    title: (n) => `Valider ${counted(n, 'inscription administrative', 'inscriptions administratives')}`,
  },
  COMPLETER: {
    icon: 'circle-alert',
    tone: 'danger',
    action: 'Compléter',
    title: (n) => `Compléter ${counted(n, 'dossier')}`,
  },
  REPRENDRE_UE: {
    icon: 'message-square',
    tone: 'warning',
    action: 'Reprendre',
    title: (n) => `Reprendre ${counted(n, 'inscription aux UE renvoyée', 'inscriptions aux UE renvoyées')}`,
  },
  ENVOYER_UE: {
    icon: 'list-checks',
    tone: 'violet',
    action: 'Terminer',
    title: (n) => `Terminer ${counted(n, 'inscription aux UE', 'inscriptions aux UE')}`,
  },
  PREPARER_UE: {
    icon: 'plus',
    tone: 'violet',
    action: 'Préparer',
    title: (n) => `Préparer l’inscription aux UE de ${counted(n, 'étudiant')}`,
  },
  CARTES: {
    icon: 'id-card',
    tone: 'warning',
    action: 'Imprimer',
    title: (n) => `Imprimer ${counted(n, 'carte')} d’étudiant`,
  },
  EQUIVALENCES: {
    icon: 'arrow-left-right',
    tone: 'brand',
    action: 'Voir',
    title: (n) => `${counted(n, 'demande')} d’équivalence à décider`,
  },
};

/** Told when the office has none of them. */
const clauses = [
  ['REPRENDRE_UE', 'aucune inscription aux UE renvoyée'],
  ['EQUIVALENCES', 'aucune équivalence en attente'],
  ['CARTES', 'aucune carte à imprimer'],
] as const;

/**
 * A null answer gives an empty list, so the functions below need no check of their own before
 * reading tasks.
 */
const tasksOf = (scolarite: AcademyAnswers['scolarite']) =>
  objects<{ kind?: unknown; n?: unknown; title?: unknown; sub?: unknown }>(scolarite?.tasks);

/** What waits for the registrar's office. */
export function scolariteTodo(scolarite: AcademyAnswers['scolarite']): AcadTodos {
  const rows = tasksOf(scolarite).map(({ kind, n, title, sub }): AcadTodo => {
    const key = ds(kind);
    const known = Object.hasOwn(kinds, key) ? kinds[key]! : null;
    const { icon, tone, action } = known ?? { icon: 'list-checks', tone: 'brand', action: 'Ouvrir' };
    return {
      key,
      icon,
      tone,
      action,
      title: known ? known.title(count(n)) : ds(title),
      text: capFirst(ds(sub)),
      target: 'computer',
    };
  });
  // Compares the row keys with the kinds, so a key must remain the bare kind; with a prefix, every
  // clause would be told even when tasks wait. A task listed with a count of zero still has a row
  // and silences its clause.
  const none = clauses.filter(([kind]) => !rows.some(({ key }) => key === kind));
  // Without an answer there are no rows either, and all three clauses would pass the filter; this
  // check keeps them from being claimed.
  return { rows, clear: scolarite ? none.map(([, words]) => words).join(', ') : '' };
}

/**
 * Reads the first CARTES task; without one the result is 0.
 */
export const cardsToPrint = (scolarite: AcademyAnswers['scolarite']): number =>
  count(tasksOf(scolarite).find(({ kind }) => kind === 'CARTES')?.n);

/** How far the registrations have come, step by step. Nobody registers again where nobody was there before. */
export const scolPipeline = (scolarite: AcademyAnswers['scolarite']) =>
  objects<{ key?: unknown; label?: unknown; done?: unknown; total?: unknown }>(scolarite?.pipeline).filter(
    ({ key, total }) => key !== 'REINSCRIPTION' || count(total) > 0,
  );
