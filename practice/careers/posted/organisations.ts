/*
 * Describes the organisations that offers name in their org field. Each is one shared object, so a
 * change here reaches every offer that uses it.
 */
import type { Organisation } from './offer';

export const UNIVERSITY: Organisation = {
  orgName: 'Université des Lagunes',
  orgInitials: 'UL',
  issuerKind: 'UNIVERSITE',
  issuerLabel: 'Votre université',
};

export const NOTARY: Organisation = {
  orgName: 'Étude Kacou et associés',
  orgInitials: 'EK',
  issuerKind: 'ENTREPRISE',
  verifiedCompany: true,
};

/**
 * Three work offers share this object, so the faculty's label goes with all of them.
 */
export const INSURER: Organisation = {
  orgName: 'Assurances du Plateau',
  orgInitials: 'AP',
  issuerKind: 'ENTREPRISE',
  verifiedCompany: true,
  issuerLabel: 'Proposé par la faculté de droit',
};

/**
 * Leaves verifiedCompany out, so readers get undefined here, not false.
 */
export const BOOKSHOP: Organisation = {
  orgName: 'Librairie du Carrefour',
  orgInitials: 'LC',
  issuerKind: 'ENTREPRISE',
};

export const REGISTRY: Organisation = {
  orgName: 'Greffe du tribunal de Bingerville',
  orgInitials: 'GB',
  issuerKind: 'ADMINISTRATION',
};

export const LEGAL_AID: Organisation = {
  orgName: 'Droits pour tous',
  orgInitials: 'DT',
  issuerKind: 'ASSOCIATION',
};

/** Never told how it wants to be shown. */
export const UNKNOWN: Organisation = { orgName: 'Réussite Express', issuerKind: 'ENTREPRISE' };
