import { type Child, isNamed, namesOf } from '../../../core/rules/children';
import { inTime } from '../../../core/rules/days';
import type { PublishedDocument } from '../../../core/server/endpoints/documents';
import { text } from '../../../core/server/readers';

const titles =
  /^(Bulletin|Relevé|Certificat de réussite|Attestation de passage|Attestation de fin de cycle)/i;

/**
 * The report cards of a child among the documents of its family, the newest first. Only a name says whose they are, so
 * `all` its children count, also those whose grades the school doesn't show.
 */
export function reportCardsOf(
  child: Child,
  all: readonly Child[],
  documents: readonly PublishedDocument[],
): PublishedDocument[] {
  const own = documents.filter(
    ({ title, studentName }) =>
      titles.test(text(title)) && (all.length === 1 || ownerAmong(all, studentName) === child),
  );
  return own.sort((one, other) => inTime(text(other.createdAt), text(one.createdAt)));
}

/** Of several children that fit, the one with the longest name: "Marie Claire" is not "Marie". */
function ownerAmong(all: readonly Child[], name: unknown): Child | undefined {
  const named = all.filter((child) => isWhole(child) && isNamed(child, name));
  return named.sort((one, other) => lengthOf(other) - lengthOf(one))[0];
}

const isWhole = ({ firstNames, lastName, name }: Child) => text(firstNames) && text(lastName ?? name);

const lengthOf = (child: Child) => namesOf(child).join('').length;
