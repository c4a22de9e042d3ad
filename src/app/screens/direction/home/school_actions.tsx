/*
 * Builds the shortcuts on a school head's home from three inputs: the person's rights, the facts
 * already read for that home, and the places a tap can open. A shortcut survives only where a
 * right or a readable block allows it. Some open a page straight away, while others go through
 * `places.computer` with their own title. The order of the list is the order handed to the quick
 * card, and the home looks at the first entry to decide what to highlight.
 */
import Wallet from '@mui/icons-material/AccountBalanceWalletOutlined';
import Add from '@mui/icons-material/Add';
import Campaign from '@mui/icons-material/CampaignOutlined';
import Description from '@mui/icons-material/DescriptionOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import type { UserRights } from '../../../../core/rules/user_rights';
import { count, text } from '../../../../core/server/readers';
import { counted, pctFr } from '../../../format/amounts';
import { daysLeft } from '../../../shared/staff_home/period_card';
import type { QuickAction } from '../../../shared/staff_home/quick_card';
import type { Places } from '../frame/use_places';
import { presencesInShort } from './presence_lines';
import type { SchoolFacts } from './school_facts';

/** What the head of a school does often, as far as the rights go. */
export function schoolActions(
  rights: Pick<UserRights, 'can'>,
  { enrollment, attendance, finance, period, moment, today }: SchoolFacts,
  places: Places,
): QuickAction[] {
  // One of the given permissions is enough: a person with only `grades.enter` still gets the
  // grades shortcut.
  const can = (...permissions: string[]) => permissions.some((one) => rights.can(one));
  // Null or negative days add nothing, while 0 is still told. With 12 days left in "Trimestre 2"
  // the text becomes "Trimestre 2 · 12 jours".
  const left = daysLeft(moment, period, today);
  const remaining = left !== null && left >= 0 ? ` · ${counted(left, 'jour')}` : '';
  // Takes the title once, so that the name on the card and the one passed to `places.computer`
  // can't drift apart.
  const onComputer = (title: string) => ({ title, onTap: () => places.computer(title) });
  // An entry is false where the right is missing and null where `finance` is null. Finance needs
  // no `can` here, because `schoolFacts` has already tied it to `finance.read`.
  const actions: (QuickAction | false | null)[] = [
    can('students.write') && {
      key: 'inscrire',
      icon: Add,
      ...onComputer('Inscrire un élève'),
      text: enrollment ? counted(count(enrollment.total), 'inscrit') : 'nouveau dossier',
    },
    can('attendance.read') && {
      key: 'presences',
      icon: HowToReg,
      title: 'Présences du jour',
      text: presencesInShort(attendance),
      onTap: places.absences,
    },
    can('grades.read', 'grades.enter', 'grades.manage', 'grades.validate') && {
      key: 'notes',
      icon: MenuBook,
      ...onComputer('Notes et bulletins'),
      text: period ? text(period.name) + remaining : 'évaluations et bulletins',
    },
    finance && {
      key: 'paiements',
      icon: Wallet,
      title: 'Paiements',
      text: `${pctFr(finance.yearRecoveryRate)} recouvré`,
      onTap: places.relancer,
    },
    can('announcements.publish', 'messages.use') && {
      key: 'familles',
      icon: Campaign,
      title: 'Écrire aux familles',
      text: can('announcements.publish') ? 'annonce ou message' : 'message aux familles',
      onTap: places.messages,
    },
    can('documents.generate') && {
      key: 'document',
      icon: Description,
      ...onComputer('Délivrer un document'),
      text: 'attestation, certificat',
    },
  ];
  // Both empty forms must go before the caller reads `actions[0]?.key`: without `students.write`,
  // the first entry would otherwise be false.
  return actions.filter((action) => action !== false && action !== null);
}
