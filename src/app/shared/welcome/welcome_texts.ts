/*
 * Holds the French words of the welcome pages and chooses among them by edition, role and place of
 * the data. The edition is fixed when the object is made, and every choice of words but the one by
 * role or hosting depends on it alone. A stored role should go through `role` first, which gives
 * back one that the edition has; the texts for a role then follow from that answer.
 */
import type { AppMode } from '../../../core/rules/app_mode';
import type { DataHosting } from '../../state/welcome';

interface SampleNotice {
  /**
   * `time` in these samples is a text to show, not a moment to compute with: it may be "08:00" or
   * "Hier".
   */
  title: string;
  detail: string;
  time: string;
}

interface Point {
  title: string;
  text: string;
}

/** What the welcome says, in the words of a school or of a university. */
export class WelcomeTexts {
  readonly academy: boolean;

  constructor(academy: boolean) {
    this.academy = academy;
  }

  /** Who may present themselves, the likeliest first. */
  get roles(): readonly AppMode[] {
    // The order matters: `role` falls back on the first entry, so neither list may be empty.
    return this.academy ? ['eleve', 'enseignant'] : ['parent', 'eleve', 'enseignant'];
  }

  /** The role chosen before, or the likeliest where this edition has no such role. */
  role(chosen: AppMode | null): AppMode {
    // At a university, "parent" is not in the list and gives "eleve"; in a school it is kept. Null
    // gives the first role in both.
    return chosen && this.roles.includes(chosen) ? chosen : this.roles[0]!;
  }

  get place(): string {
    return this.academy ? 'université' : 'école';
  }

  p1Text(role: AppMode): string {
    // Only the teacher is told apart here: any other role, even "parent", reads the student's
    // text.
    if (this.academy) {
      return role === 'enseignant'
        ? 'Appel, contenus des séances, saisie des évaluations, emploi du temps, messages et bien plus, à tout moment.'
        : 'Résultats, cours, présences, emploi du temps, paiements et bien plus, à tout moment.';
    }
    if (role === 'enseignant') {
      return 'Appel, cahier de textes, évaluations, emploi du temps, messages et bien plus, à tout moment.';
    }
    // Whatever is neither teacher nor pupil gets the parents' text, the only one of the school's
    // three that speaks of payments.
    return role === 'eleve'
      ? 'Emploi du temps, devoirs, notes, présences, messages et bien plus, à tout moment.'
      : 'Présences, notes, devoirs, paiements, messages et bien plus, à tout moment.';
  }

  /** Whose notifications the samples are. */
  notifSchool(name: string | null): string {
    // `||` and not `??`: a name of spaces is trimmed to an empty string, which must give way to
    // the general words as null does.
    return name?.trim() || (this.academy ? 'Votre université' : 'Votre établissement');
  }

  /** An absence, results, work to hand in, a payment. */
  get notifs(): readonly SampleNotice[] {
    return this.academy
      ? [
          { title: 'Absence enregistrée', detail: 'CM d’algorithmique, 08:00', time: '08:00' },
          { title: 'Résultats publiés', detail: 'Semestre 1 : consultez vos UE', time: '10:40' },
          { title: 'Travail à rendre', detail: 'TP de réseaux, vendredi à 18:00', time: '12:45' },
          { title: 'Paiement reçu', detail: 'Frais d’inscription : 2e tranche', time: 'Hier' },
        ]
      : [
          { title: 'Absence enregistrée', detail: 'Awa, cours de 08:00', time: '08:00' },
          { title: 'Bulletin disponible', detail: '1er trimestre : à consulter', time: '10:40' },
          { title: 'Devoir pour lundi', detail: 'Français : rédaction, une page', time: '12:45' },
          { title: 'Paiement reçu', detail: 'Scolarité : 45 000 F CFA', time: 'Hier' },
        ];
  }

  get p2Text(): string {
    return this.academy
      ? 'Absences, résultats, travaux et paiements : vos notifications vous aident à ne rien manquer.'
      : 'Absences, notes, devoirs et paiements : vos notifications vous aident à ne rien manquer.';
  }

  /** Why one's data is safe: the account, where the data is, the roll call without network. */
  points(hosting: DataHosting): readonly [Point, Point, Point] {
    // Not the getter `place`, which says "école" for a school. Both words used here start with a
    // vowel sound, so "l’" and "votre" fit either one.
    const place = this.academy ? 'université' : 'établissement';
    // The `Record` asks for a text for each kind of hosting: a kind added to `DataHosting` does
    // not compile until it has one here.
    const kept: Record<DataHosting, Point> = {
      local: {
        title: `Conservées par votre ${place}`,
        text: `Vos informations restent chez l’${place} qui les gère.`,
      },
      publisher: {
        title: `Hébergées pour votre ${place}`,
        text: `Vos informations sont hébergées pour l’${place} qui les gère, et réservées à lui.`,
      },
      unknown: {
        title: `Réservées à votre ${place}`,
        text: `Vos informations sont protégées et réservées à l’${place} qui les gère.`,
      },
    };
    // The return type fixes three points in this order; only the middle one changes with the
    // hosting.
    return [
      {
        title: 'Un compte rien qu’à vous',
        text: `Identifiant et mot de passe personnels, remis par l’${place}.`,
      },
      kept[hosting],
      {
        title: 'L’appel fonctionne sans connexion',
        text: 'L’enseignant fait l’appel hors ligne ; tout part dès le retour du réseau.',
      },
    ];
  }
}
