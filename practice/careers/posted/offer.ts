export const KIND_LABELS = {
  STAGE_REMUNERE: 'Stage rémunéré',
  STAGE_ACADEMIQUE: 'Stage académique',
  ALTERNANCE: 'Alternance',
  EMPLOI: 'Emploi',
  FORMATION: 'Formation',
  BOURSE: 'Bourse',
  EVENEMENT: 'Événement',
};

export type Kind = keyof typeof KIND_LABELS;

export interface Organisation {
  orgName: string;
  orgInitials?: string;
  issuerKind: 'UNIVERSITE' | 'ENTREPRISE' | 'ADMINISTRATION' | 'ASSOCIATION';
  verifiedCompany?: boolean;
  issuerLabel?: string;
}

/** What the university lets its students answer. */
export interface Offer {
  id: string;
  kind: Kind;
  title: string;
  org: Organisation;
  publishedOn: string;
  /** The last day; without one, it stays open. */
  deadline?: string;
  /** What a list shows of it, in the words of whoever posted it. */
  facts?: { placeLabel?: string; payLabel?: string; entryLabel?: string };
  /** What its own page adds. */
  details?: {
    partner?: boolean;
    responseMode?: 'INSCRIPTION';
    eventDate?: string;
    eventHours?: string;
    durationLabel?: string;
    startsOn?: string;
    places?: number;
    audienceLabel?: string;
    description?: string;
    companyText?: string;
    profileText?: string;
    howToApply?: string;
  };
}
