import type { CvDocument, CvVersion, CvVersions } from '../../../../../core/server/endpoints/careers';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { choicesIn } from '../draft/cv_draft';

export const versionsIn = ({ versions }: CvVersions) => objects<CvVersion>(versions);

/** What the list tells of a CV that was written. */
export function versionOf(id: string, { title, template, templates, updatedAt }: CvDocument): CvVersion {
  const templateLabel = new Map(choicesIn(templates)).get(ds(template));
  return { id, title, templateLabel, updatedAt };
}

/** With what is now known of one CV; a new one comes first. */
export function withVersion(list: CvVersions, version: CvVersion): CvVersions {
  const versions = versionsIn(list);
  const place = versions.findIndex(({ id }) => ds(id) === ds(version.id));
  return { ...list, versions: place < 0 ? [version, ...versions] : versions.with(place, version) };
}

export const withoutVersion = (list: CvVersions, id: string): CvVersions => ({
  ...list,
  versions: versionsIn(list).filter((version) => ds(version.id) !== id),
});
