/*
 * Turns a report card into short coloured sentences of advice for the pupil. fromReportCard builds
 * the specific ones in a fixed order: the main appreciation, up to two subject appreciations, the
 * strong subjects, the weak ones. studentAdvice puts the general ones after them and cuts the
 * list, so order decides what is dropped.
 */
import type { ReportCard, SubjectResult } from '../../../../core/server/endpoints/grades';
import { numberOrNull, objects, text } from '../../../../core/server/readers';
import { tonec } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

export interface Advice {
  color: string;
  text: string;
}

const GREEN = StatusColors.confirmeFg;
const BLUE = tonec('#2563EB');

/**
 * Keep at least four here: without a report card, these alone fill the list.
 */
const always: readonly Advice[] = [
  { color: StatusColors.surveillerFg, text: 'Relis tes leçons avant les prochains contrôles.' },
  {
    color: tonec('#7C3AED'),
    text: 'Participe davantage en classe : poser une question aide à comprendre.',
  },
  { color: BLUE, text: 'Refais les exercices corrigés pour vérifier que tu as compris.' },
  { color: GREEN, text: 'Demande de l’aide à ton enseignant si une notion reste floue.' },
];

/** Four pieces of advice: what the last report card says first, then what always helps. */
export function studentAdvice(reportCard: ReportCard | null): Advice[] {
  // A report card gives at most five pieces (1 + 2 + 1 + 1), so the cut can even drop the one
  // about weak subjects.
  return [...(reportCard ? fromReportCard(reportCard) : []), ...always].slice(0, 4);
}

function fromReportCard({ mainAppreciation, mainTeacher, subjects }: ReportCard): Advice[] {
  const results = objects<SubjectResult>(subjects);
  const words = text(mainAppreciation);
  const said = results.filter(({ appreciation }) => text(appreciation)).slice(0, 2);
  // 15 is already strong and 10 is no longer weak; averages from 10 to just under 15 bring no
  // sentence.
  const strong = namesOf(results, (average) => average >= 15);
  const weak = namesOf(results, (average) => average < 10);
  return [
    ...(words
      ? [{ color: GREEN, text: [`« ${words} »`, text(mainTeacher)].filter(Boolean).join(' - ') }]
      : []),
    ...said.map(({ name, appreciation }) => ({
      color: BLUE,
      text: `${text(name)} : « ${text(appreciation)} »`,
    })),
    ...(strong ? [{ color: GREEN, text: `Très bon niveau en ${strong}.` }] : []),
    ...(weak ? [{ color: BLUE, text: `Continue tes efforts en ${weak}.` }] : []),
  ];
}

/** Maths, Anglais et SVT: the subjects whose average is such. */
function namesOf(results: readonly SubjectResult[], such: (average: number) => boolean): string {
  const names = results.flatMap(({ name, average }) => {
    // The null check has to come first: in JavaScript null < 10 is true, so a subject without an
    // average would be named as weak.
    const known = numberOrNull(average);
    return known !== null && such(known) ? [text(name)] : [];
  });
  // Taking out the last name leaves those to join with commas: SVT, EPS, Anglais becomes "SVT, EPS
  // et Anglais". A single name is returned as it stands.
  const last = names.pop() ?? '';
  return names.length > 0 ? `${names.join(', ')} et ${last}` : last;
}
