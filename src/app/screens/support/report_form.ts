import { type Attachment, attachmentProblem } from '../../../core/files/attachment';
import type { JsonObject } from '../../../core/server/readers';
import { APP_VERSION, PLATFORM } from '../../../core/sync/sync_engine';

const LONGEST_DESCRIPTION = 2000;
const SHORTEST_DESCRIPTION = 5;

/** A problem as a person describes it. */
interface DescribedProblem {
  /** The code of one of the server's categories. */
  category: string | null;
  description: string;
  screenshot: Attachment | null;
}

export interface ReportForm extends DescribedProblem {
  /** The person has looked at what the screenshot shows. */
  confirmed: boolean;
}

export const emptyReport: DescribedProblem = { category: null, description: '', screenshot: null };

/** Why this file can't go with a report; null when it can, or when there is none. */
export function screenshotProblem(screenshot: Attachment | null): string | null {
  if (screenshot && !/\.(jpe?g|png)$/i.test(screenshot.filename)) {
    return 'La capture doit être une image JPEG ou PNG.';
  }
  return attachmentProblem(screenshot);
}

/** What keeps a report from being sent; null when it is ready. */
export function reportProblem({ category, description, screenshot, confirmed }: ReportForm): string | null {
  const { length } = description.trim();
  if (category === null) return 'Choisissez une catégorie.';
  if (length < SHORTEST_DESCRIPTION) return 'Décrivez le problème en 5 caractères au moins.';
  if (length > LONGEST_DESCRIPTION) return 'La description est limitée à 2000 caractères.';
  if (screenshot === null) return null;
  const unconfirmed = 'Confirmez que la capture ne montre ni nom, ni note, ni mot de passe ou code.';
  return screenshotProblem(screenshot) ?? (confirmed ? null : unconfirmed);
}

interface ReportContext {
  /** The place from which the report was opened. */
  screenName: string;
  viewport: string;
}

export function reportBody(form: ReportForm, { screenName, viewport }: ReportContext): JsonObject {
  const { category, description, screenshot } = form;
  return {
    category,
    description: description.trim(),
    channel: 'MOBILE',
    tech: { appVersion: APP_VERSION, screen: screenName, os: PLATFORM, viewport, language: 'fr' },
    ...(screenshot && { screenshot: screenshot.toJson(), screenshotConfirmed: true }),
  };
}

export function viewportLabel({
  innerWidth,
  innerHeight,
}: Pick<Window, 'innerWidth' | 'innerHeight'>): string {
  return `${Math.round(innerWidth)} × ${Math.round(innerHeight)}`;
}
