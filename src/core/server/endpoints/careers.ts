import type { ServerVerbs } from '../api';
import { isObject } from '../readers';
import { invalidAnswer, listOf, objectOf, path } from './request';

/* Always as they are now: neither offers nor applications nor CVs are kept on the device. */

export interface Offers {
  /** A list of `OfferInList`. */
  offers?: unknown;
  /** The student's `programName` and `level`. */
  profile?: unknown;
  applicationsCount?: unknown;
  /** The school's day. */
  today?: unknown;
}

export interface Offer {
  id?: unknown;
  /** STAGE_REMUNERE, STAGE_ACADEMIQUE, ALTERNANCE, EMPLOI, FORMATION, BOURSE or EVENEMENT. */
  kind?: unknown;
  kindLabel?: unknown;
  title?: unknown;
  orgName?: unknown;
  orgInitials?: unknown;
  /** UNIVERSITE, ENTREPRISE, or another. */
  issuerKind?: unknown;
  verifiedCompany?: unknown;
  issuerLabel?: unknown;
  placeLabel?: unknown;
  payLabel?: unknown;
  entryLabel?: unknown;
  deadlineLabel?: unknown;
  urgent?: unknown;
  saved?: unknown;
}

export interface OfferInList extends Offer {
  forYou?: unknown;
  /** STAGES, EMPLOIS, AUTRES, or another. */
  group?: unknown;
  isNew?: unknown;
}

export interface OfferWhole extends Offer {
  partner?: unknown;
  publishedLabel?: unknown;
  eventDate?: unknown;
  eventHours?: unknown;
  durationLabel?: unknown;
  startsOn?: unknown;
  places?: unknown;
  audienceLabel?: unknown;
  description?: unknown;
  companyText?: unknown;
  profileText?: unknown;
  howToApply?: unknown;
  /** INSCRIPTION, or another where one applies. */
  responseMode?: unknown;
  /** Only false closes the offer. */
  open?: unknown;
  /** There once the student has answered. */
  applicationStatus?: unknown;
  reported?: unknown;
  schoolName?: unknown;
  /** The student's `programName` and `level`. */
  profile?: unknown;
  /** What the organisation receives, and what it never does: texts. */
  shared?: unknown;
  neverShared?: unknown;
}

export interface Application {
  id?: unknown;
  /** An `Offer`, in short. */
  offer?: unknown;
  /** ENVOYEE, VUE, ENTRETIEN, RETENUE, NON_RETENUE or RETIREE. */
  status?: unknown;
  statusLabel?: unknown;
  /** From 0 to 4. */
  step?: unknown;
  createdAt?: unknown;
  message?: unknown;
  canWithdraw?: unknown;
}

export interface ApplicationStep {
  statusLabel?: unknown;
  at?: unknown;
  message?: unknown;
}

export interface CareersDocument {
  id?: unknown;
  /** CV or LETTRE. */
  kind?: unknown;
  filename?: unknown;
  createdAt?: unknown;
  /** In bytes. */
  size?: unknown;
}

export interface CareersPreferences {
  /** Its `OfferChoices`. */
  preferences?: unknown;
  /** Texts. */
  suggestedCities?: unknown;
  weeklySummary?: unknown;
  /** The student's `programName`, `levelLabel` and `level`. */
  profile?: unknown;
}

export interface OfferChoices {
  kinds?: unknown;
  cities?: unknown;
  acceptRemote?: unknown;
  /** CHAQUE_OFFRE, HEBDO or AUCUNE. */
  notifyMode?: unknown;
  dailyMax?: unknown;
}

export interface CvVersions {
  /** Whether CVs can be made; otherwise `message` says why not. */
  enabled?: unknown;
  message?: unknown;
  /** A list of `CvVersion`. */
  versions?: unknown;
  max?: unknown;
  /** A `CvUniversity`. */
  university?: unknown;
}

/** What the university itself knows of the student. */
export interface CvUniversity {
  name?: unknown;
  university?: unknown;
  /** A `CvFormation`; empty without an enrolment this year. */
  formation?: unknown;
  /** A list of `CvDegree`. */
  degrees?: unknown;
}

export interface CvFormation {
  label?: unknown;
  year?: unknown;
}

export interface CvDegree {
  id?: unknown;
  title?: unknown;
  year?: unknown;
}

export interface CvVersion {
  id?: unknown;
  title?: unknown;
  templateLabel?: unknown;
  updatedAt?: unknown;
}

export interface CvDocument {
  title?: unknown;
  template?: unknown;
  color?: unknown;
  showResults?: unknown;
  /** What the student wrote: `CvContent`, and whatever else the school keeps there. */
  content: CvContent;
  /** Goes back with the next save as it came. */
  rowVersion?: unknown;
  updatedAt?: unknown;
  hasPhoto?: unknown;
  /** Of the PDF. */
  pages?: unknown;
  /** Texts: what the PDF can't show. */
  unsupportedCharacters?: unknown;
  /** Lists of `CvChoice`. */
  templates?: unknown;
  colors?: unknown;
  sections?: unknown;
  languageLevels?: unknown;
  experienceKinds?: unknown;
  /** By section: the most entries. */
  limits?: unknown;
  /** Objects with a `text`. */
  tips?: unknown;
  /** A `CvUniversity`. */
  university?: unknown;
}

export interface CvContent {
  /** Codes of sections. */
  order?: unknown;
  hidden?: unknown;
  headline?: unknown;
  summary?: unknown;
  /** `email`, `phone`, `city` and `website`. */
  contact?: unknown;
  /** What the CV shows of a `CvUniversity`: `formation`, true or not, and the identifiers of `degrees`. */
  verified?: unknown;
  /** Lists of `CvEntry`. */
  education?: unknown;
  experiences?: unknown;
  projects?: unknown;
  commitments?: unknown;
  certifications?: unknown;
  skills?: unknown;
  interests?: unknown;
  languages?: unknown;
}

/** Its other members are the fields of its section. */
export interface CvEntry {
  id?: unknown;
  [field: string]: unknown;
}

export interface CvChoice {
  code?: unknown;
  label?: unknown;
  /** Of a colour: #RRGGBB. */
  hex?: unknown;
}

export const carrOffers = (api: ServerVerbs) =>
  objectOf<Offers>(api.direct('/api/v1/academy/carrieres/offres'));

export const carrOffer = (api: ServerVerbs, offerId: string) =>
  objectOf<OfferWhole>(api.direct(path`/api/v1/academy/carrieres/offres/${offerId}`));

export const carrSave = (api: ServerVerbs, offerId: string, saved: boolean) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/offres/${offerId}/enregistrer`, { saved }));

export const carrReport = (api: ServerVerbs, offerId: string, report: object) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/offres/${offerId}/signaler`, report));

export const carrApplications = (api: ServerVerbs) =>
  listOf<Application>(api.direct('/api/v1/academy/carrieres/candidatures'));

export const carrApplication = (api: ServerVerbs, applicationId: string) =>
  objectOf<{ history?: unknown }>(api.direct(path`/api/v1/academy/carrieres/candidatures/${applicationId}`));

export const carrApply = (api: ServerVerbs, application: object) =>
  objectOf(api.post('/api/v1/academy/carrieres/candidatures', application));

export const carrWithdraw = (api: ServerVerbs, applicationId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/candidatures/${applicationId}/retirer`, {}));

export const carrDocuments = (api: ServerVerbs) =>
  listOf<CareersDocument>(api.direct('/api/v1/academy/carrieres/documents'));

export const carrUploadDocument = (api: ServerVerbs, kind: string, filename: string, contentBase64: string) =>
  objectOf<CareersDocument>(
    api.post('/api/v1/academy/carrieres/documents', { kind, filename, contentBase64 }),
  );

export const carrPreferences = (api: ServerVerbs) =>
  objectOf<CareersPreferences>(api.direct('/api/v1/academy/carrieres/preferences'));

export const carrSavePreferences = (api: ServerVerbs, preferences: object) =>
  objectOf(api.put('/api/v1/academy/carrieres/preferences', preferences));

export const cvList = (api: ServerVerbs) => objectOf<CvVersions>(api.direct('/api/v1/academy/carrieres/cv'));

/** A CV without content is none: saving it would erase what the school holds. */
async function cvDocument(answer: Promise<unknown>): Promise<CvDocument> {
  const cv = await objectOf<Partial<CvDocument>>(answer);
  if (!isObject<CvContent>(cv.content)) throw invalidAnswer();
  return { ...cv, content: cv.content };
}

export const cvGet = (api: ServerVerbs, cvId: string) =>
  cvDocument(api.direct(path`/api/v1/academy/carrieres/cv/${cvId}`));

export const cvCreate = (api: ServerVerbs, title: string) =>
  objectOf<{ id?: unknown }>(api.post('/api/v1/academy/carrieres/cv', { title }));

export const cvSave = (api: ServerVerbs, cvId: string, cv: object) =>
  cvDocument(api.put(path`/api/v1/academy/carrieres/cv/${cvId}`, cv));

export const cvDuplicate = (api: ServerVerbs, cvId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/dupliquer`, {}));

export const cvRemove = (api: ServerVerbs, cvId: string) =>
  objectOf(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/supprimer`, {}));

export const cvPdf = (api: ServerVerbs, cvId: string) =>
  api.file(path`/api/v1/academy/carrieres/cv/${cvId}/pdf`);

export const cvSetPhoto = (api: ServerVerbs, cvId: string, contentBase64: string) =>
  cvDocument(api.put(path`/api/v1/academy/carrieres/cv/${cvId}/photo`, { contentBase64 }));

export const cvRemovePhoto = (api: ServerVerbs, cvId: string) =>
  cvDocument(api.post(path`/api/v1/academy/carrieres/cv/${cvId}/photo/retirer`, {}));
