/*
 * Builds the shortcuts on a university's home, according to the profile of the person. One builder
 * per kind of profile receives the same facts, rights and places, and returns its actions in
 * display order, with null or false where one doesn't apply; those gaps are filtered out at the
 * end. An action without a page of its own falls back to telling places that it is for a computer.
 * The short text under each title comes from the figures when they are known, and from a fixed
 * phrase when they aren't.
 */
import Wallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import AccountTree from '@mui/icons-material/AccountTreeOutlined';
import Badge from '@mui/icons-material/BadgeOutlined';
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Checklist from '@mui/icons-material/Checklist';
import Description from '@mui/icons-material/DescriptionOutlined';
import FormatListBulleted from '@mui/icons-material/FormatListBulleted';
import Gavel from '@mui/icons-material/Gavel';
import PersonAdd from '@mui/icons-material/PersonAddAlt';
import ReceiptLong from '@mui/icons-material/ReceiptLongOutlined';
import School from '@mui/icons-material/SchoolOutlined';
import Search from '@mui/icons-material/Search';
import TableChart from '@mui/icons-material/TableChartOutlined';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { UserRights } from '../../../../core/rules/user_rights';
import { count, numberOrNull, object, text } from '../../../../core/server/readers';
import { counted, groupInt, pctFr } from '../../../format/amounts';
import { hdm, readIso } from '../../../format/dates';
import { ds, plural } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import type { QuickAction } from '../../../shared/staff_home/quick_card';
import type { Places } from '../frame/use_places';
import type { AcademyFacts } from './academy_data';
import type { Curricula } from './academy_kpis';
import { cardsToPrint } from './todo/scolarite_todo';
import { vacationKpis } from './todo/vacation_todo';

/**
 * Narrowed to the one method used, so any object that can answer can() will do.
 */
type Rights = Pick<UserRights, 'can'>;

/** What each profile does often, as far as its rights go. */
export function academyActions(
  profile: DirectionSpace['profile'],
  rights: Rights,
  facts: AcademyFacts,
  places: Places,
): QuickAction[] {
  /** On a computer, unless this application has the page. */
  const action = (key: string, icon: Icon, title: string, text: string, onTap?: () => void) => ({
    key,
    icon,
    title,
    text,
    onTap: onTap ?? (() => places.computer(title)),
  });
  // Each profile needs an entry, since the builder found here is called at once. DIRECTION and
  // PRESIDENCE share one.
  const actions = { DIRECTION: presidency, PRESIDENCE: presidency, DOYEN: dean, SCOLARITE: registrar };
  // Drops the two gaps a builder can leave: null from facts nobody has told, false from a right
  // that is missing.
  return actions[profile](action, rights, facts, places).filter((one) => one !== null && one !== false);
}

/**
 * The action maker is passed in because it closes over places, which it needs for the fallback.
 */
type Actions = (
  action: (key: string, icon: Icon, title: string, text: string, onTap?: () => void) => QuickAction,
  rights: Rights,
  facts: AcademyFacts,
  places: Places,
) => (QuickAction | null | false)[];

/**
 * Follows what has been told: without finances there is no Finances action, for instance. Students
 * and teaching open pages here, while the other four go to the computer fallback.
 */
const presidency: Actions = (action, rights, facts, places) => {
  const { overview, scolarite, finances, vacations, breakdown } = facts;
  const { toConfirm, toDept, toDir } = vacationKpis(vacations);
  // With 3 sessions the text counts them; with none it invites to organise the semester.
  const sessions = toConfirm > 0 ? `${counted(toConfirm, 'séance')} à confirmer` : 'organiser le semestre';
  // Null is an unknown rate and gives 'suivi financier', whereas a rate of 0 is known and is shown
  // as a percentage.
  const rate = numberOrNull(object<{ paidPct?: unknown }>(finances?.totals).paidPct);
  const from = nextStep(facts);
  // Either right is enough for the deliberations. The vacations line adds both waiting stages, so
  // 3 at toDept and 2 at toDir make 5.
  return [
    overview && action('maquettes', AccountTree, 'Maquettes', curriculaLine(facts)),
    scolarite &&
      action(
        'etudiants',
        School,
        'Étudiants',
        breakdown ? counted(count(breakdown.registered), 'inscrit') : 'dossiers des étudiants',
        places.students,
      ),
    (overview || vacations) &&
      action('enseignements', Checklist, 'Enseignements', sessions, places.quiEnseigneQuoi),
    (rights.can('academy.deliberate') || rights.can('academy.jury.manage')) &&
      action(
        'deliberations',
        Gavel,
        'Délibérations',
        from ? `à partir du ${from}` : 'jurys et procès-verbaux',
      ),
    finances &&
      action('finances', Wallet, 'Finances', rate === null ? 'suivi financier' : `${pctFr(rate)} recouvré`),
    vacations &&
      action('vacations', ReceiptLong, 'Vacations', `${counted(toDept + toDir, 'état')} de service en cours`),
  ];
};

/**
 * Teaching and timetables are offered whatever has been told, with the period's name as their text
 * or a fixed phrase without one. Juries need the right to manage them; the right to deliberate
 * isn't enough here.
 */
const dean: Actions = (action, rights, facts, places) => {
  const { overview, scolarite, breakdown, period } = facts;
  const pending = count(breakdown?.pedPending);
  // Work still to do comes first: 5 pending gives '5 à valider', and with none pending, 40
  // validated gives '40 validées'. It is shown only if the breakdown is known.
  const choices = pending > 0 ? `${groupInt(pending)} à valider` : `${validated(facts)} validées`;
  const from = nextStep(facts);
  return [
    overview && action('maquettes', AccountTree, 'Maquettes', curriculaLine(facts)),
    scolarite &&
      action(
        'etudiants',
        School,
        'Étudiants',
        breakdown ? `${groupInt(count(breakdown.registered))} dans la faculté` : 'dossiers des étudiants',
        places.students,
      ),
    scolarite &&
      action('ue', Checklist, 'Inscriptions aux UE', breakdown ? choices : 'choix des UE', places.validerUe),
    action(
      'enseignements',
      FormatListBulleted,
      'Organiser les enseignements',
      ds(period?.name, 'les étapes du semestre'),
      places.quiEnseigneQuoi,
    ),
    action('edt', CalendarMonth, 'Emplois du temps', ds(period?.name, 'par promotion')),
    rights.can('academy.jury.manage') &&
      action('jurys', Gavel, 'Jurys', from ? `à constituer avant le ${from}` : 'composition des jurys'),
  ];
};

/**
 * Only registering a student depends on a right; the other five are offered in every case, with a
 * general text where a figure is unknown.
 */
const registrar: Actions = (action, rights, facts, places) => {
  const { scolarite, breakdown } = facts;
  // Shown only where the breakdown exists, so an unknown number is never presented as a count.
  const registered = count(breakdown?.registered);
  const cards = cardsToPrint(scolarite);
  // Applies once scolarite has been told; before that the action just says 'à imprimer', which
  // doesn't claim that no card is waiting.
  const toPrint = cards > 0 ? `${groupInt(cards)} à imprimer` : 'aucune à imprimer';
  // For course registrations the text sets validated against registered, such as '120 sur 150'.
  return [
    rights.can('academy.registration.write') &&
      action(
        'inscrire',
        PersonAdd,
        'Inscrire un étudiant',
        breakdown ? counted(registered, 'inscrit') : 'nouveau dossier',
      ),
    action('retrouver', Search, 'Retrouver un étudiant', 'dossier complet', places.students),
    action(
      'ue',
      Checklist,
      'Inscriptions aux UE',
      breakdown ? `${validated(facts)} sur ${groupInt(registered)}` : 'choix des UE',
      places.validerUe,
    ),
    action('cartes', Badge, 'Cartes d’étudiant', scolarite ? toPrint : 'à imprimer'),
    action('document', Description, 'Délivrer un document', 'attestation, relevé'),
    action('listes', TableChart, 'Listes et exports', 'par parcours, par groupe'),
  ];
};

/**
 * Already formatted as text, so it is meant for display and not for sums.
 */
const validated = ({ breakdown }: AcademyFacts) => groupInt(count(breakdown?.pedValidated));

/** 12 en vigueur · 2 proposées */
function curriculaLine({ overview }: AcademyFacts): string {
  const { inForce, toApprove } = object<Curricula>(overview?.curricula);
  const proposed = count(toApprove);
  // With nothing proposed the second half is left out, separator included: 12 and 0 give '12 en
  // vigueur'.
  const open = proposed > 0 ? ` · ${groupInt(proposed)} proposée${plural(proposed)}` : '';
  return `${groupInt(count(inForce))} en vigueur${open}`;
}

/** The day on which the next part of the year begins, where the school has set one. */
function nextStep({ moment }: AcademyFacts): string | null {
  const from = text(object<{ from?: unknown }>(moment?.next).from);
  // The date is checked before it is formatted, so an unreadable one gives no day and callers fall
  // back to their general text.
  return readIso(from) && hdm(from);
}
