import type { Attachment } from '../../attachments';
import { SECTION_CODES, type Section } from './choices';

/** A line of a section: its fields are those of the student's form. */
export type Entry = Record<string, string>;

/** As the student's device wrote it. */
export interface Content extends Record<Section, Entry[]> {
  order: Section[];
  hidden: Section[];
  headline: string;
  summary: string;
  contact: Record<string, string>;
  /** What the university vouches for. */
  verified: { formation: boolean; degrees: string[] };
}

/** One of the CVs that a student keeps. */
export interface Version {
  id: string;
  /** For the student alone. */
  title: string;
  template: string;
  color: string;
  showResults: boolean;
  content: Content;
  photo: Attachment['bytes'];
  /** Another one after each change: whoever saves must have seen the last. */
  rowVersion: number;
  updatedAt: string;
}

export const emptyContent = (degrees: string[] = []): Content => ({
  order: SECTION_CODES,
  hidden: [],
  headline: '',
  summary: '',
  contact: {},
  verified: { formation: true, degrees },
  education: [],
  experiences: [],
  projects: [],
  skills: [],
  languages: [],
  commitments: [],
  certifications: [],
  interests: [],
});

type Draft = Pick<Version, 'title' | 'updatedAt'> & Partial<Version>;

export const newVersion = (draft: Draft): Version => ({
  id: crypto.randomUUID(),
  template: 'CLASSIQUE',
  color: 'ARDOISE',
  showResults: false,
  content: emptyContent(),
  photo: null,
  rowVersion: 1,
  ...draft,
});
