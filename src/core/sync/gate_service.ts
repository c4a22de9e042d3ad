import { isLocalReplay, isValidBadgeNumber, looksLikeBadgeToken, normalizeBadgeNumber } from './badge_rules';
import { qrHash } from './canonical';
import type { Outbox } from './outbox';
import type { QueuedOp } from './queued_op';
import type { LocalBadge } from './reference_items';
import type { ReferenceStore } from './reference_store';

/** Badge known here; badge recorded though unknown here; same passage read again; nothing that can be recorded. */
export type ScanKind = 'reconnu' | 'inconnu' | 'dejaEnregistre' | 'illisible';

/** What the gate shows after a reading. */
export interface ScanFeedback {
  kind: ScanKind;
  title: string;
  text: string;
  badge: LocalBadge | null;
  /** The operation recorded, if any. */
  op: QueuedOp | null;
}

interface Reading {
  badge: LocalBadge | null;
  subject: string;
  payload: { source: 'USB' | 'QR'; token: string } | { source: 'SAISIE'; badgeNumber: string };
}

/** Turns what is read at the gate into arrivals to send. It never asks the server, which decides later. */
export class GateService {
  private readonly _outbox: Outbox;
  private readonly _referenceStore: ReferenceStore;

  constructor(outbox: Outbox, referenceStore: ReferenceStore) {
    this._outbox = outbox;
    this._referenceStore = referenceStore;
  }

  /** `typed`: the text came through the keyboard, from a person or from a USB scanner. */
  async read(input: string, author: string, at: Date, typed: boolean): Promise<ScanFeedback> {
    const reading = this._recognise(input.trim(), typed);
    if ('kind' in reading) return reading;
    const { badge, subject, payload } = reading;

    const last = this._outbox.lastFor(subject);
    // What the school refused is no passage: the card may have been put right since.
    const previous = last && last.status !== 'REFUSEE' ? new Date(last.deviceTime) : null;
    if (previous && isLocalReplay(previous, at, this._referenceStore.antiReplaySeconds)) {
      const seconds = Math.trunc(Math.abs(at.getTime() - previous.getTime()) / 1000);
      return {
        kind: 'dejaEnregistre',
        title: 'Déjà enregistré',
        text: `Passage enregistré il y a ${seconds} s : aucun nouvel enregistrement.`,
        badge,
        op: null,
      };
    }

    const label = badge?.display ?? 'Carte non reconnue par la liste locale';
    const op = await this._outbox.enqueue({ type: 'POINTAGE', author, at, label, payload, subject });
    if (!badge) {
      return {
        kind: 'inconnu',
        title: 'Carte non reconnue ici',
        text: 'Absente de la liste locale : lecture enregistrée, le serveur décidera (badge perdu, remplacé ou d’un autre établissement). Orientez l’élève vers la vie scolaire.',
        badge,
        op,
      };
    }
    return {
      kind: 'reconnu',
      title: badge.display,
      text: 'Arrivée enregistrée sur la tablette - en attente de confirmation (jamais « présent » avant l’appel).',
      badge,
      op,
    };
  }

  private _recognise(input: string, typed: boolean): Reading | ScanFeedback {
    if (looksLikeBadgeToken(input)) {
      const badge = this._referenceStore.badgeByQr(input);
      const subject = badge?.itemKey ?? `qr:${qrHash(input)}`;
      return { badge, subject, payload: { source: typed ? 'USB' : 'QR', token: input } };
    }
    const number = normalizeBadgeNumber(input);
    if (number === null) {
      return unreadable(
        'QR illisible',
        'Rapprochez la carte ou saisissez le numéro imprimé. Rien n’a été enregistré.',
      );
    }
    if (!isValidBadgeNumber(number)) {
      return unreadable(
        'Numéro invalide',
        'La clé de contrôle ne correspond pas : vérifiez la saisie du numéro imprimé.',
      );
    }
    const badge = this._referenceStore.badgeByNumber(number);
    const subject = badge?.itemKey ?? `num:${number}`;
    return { badge, subject, payload: { source: 'SAISIE', badgeNumber: number } };
  }
}

function unreadable(title: string, text: string): ScanFeedback {
  return { kind: 'illisible', title, text, badge: null, op: null };
}
