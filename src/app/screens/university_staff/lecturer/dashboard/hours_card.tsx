/*
 * Shows a lecturer's hours on the home, in one of two forms chosen by adjunct. Both share the
 * large figure, the bar and the folded explanation; below the bar an adjunct sees the current pay
 * statement through Pay, and a permanent lecturer the service owed and left through Service. The
 * figures come ready from the server's record: the card formats them and turns a percentage into a
 * fraction, but computes no pay itself.
 */
import Payments from '@mui/icons-material/PaymentsOutlined';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import { styled } from '@mui/material/styles';
import type {
  CurrentStatement,
  HoursDone,
  LecturerRecord,
  StatementStep,
} from '../../../../../core/server/endpoints/lecturer';
import { isObject, numberOrNull, object, objects } from '../../../../../core/server/readers';
import { hoursText } from '../../../../format/amounts';
import { ds, joined, unbroken } from '../../../../format/texts';
import { PartBar } from '../../../../kit/figures/part_bar';
import { HomeCard } from '../../../../shared/staff_home/home_card';
import { MiniFigure, MiniFigures } from '../../../../shared/staff_home/mini_figure';
import { Explained } from '../../../../shared/staff_home/recovered';
import { PK } from '../../../../theme/palette';
import { StepCells } from './step_cells';

interface HoursCardProps {
  me: LecturerRecord;
  adjunct: boolean;
  /**
   * Used for adjuncts alone, whose card has a « Détail » link; the other form gets neither link
   * nor handler.
   */
  onDetail: () => void;
}

/** The hours done, with the pay of an adjunct lecturer or the service of a permanent one. */
export function HoursCard({ me, adjunct, onDetail }: HoursCardProps) {
  // Two measures of the same work: doneEqTd is preferred, and doneHours steps in while no
  // equivalence is set. The choice of the figure and of the words after it both test for null or
  // undefined, and they must stay alike, or plain hours would be labelled as equivalents. A
  // doneEqTd of 0 is a real value and is shown as such.
  const { doneEqTd, doneHours, target, pct } = object<HoursDone>(me.kpis);
  // Empty without a target, so the sentence ends after « réalisées ». The leading space belongs to
  // the text, as it is glued directly to that word. It does not appear where doneEqTd is missing.
  const due =
    target == null ? '' : ` sur ${hoursText(target)} ${adjunct ? 'prévues au contrat' : 'de service dû'}`;
  // A percentage from the server: 75 becomes 0.75 for the bar. Null hides the bar, while 0 still
  // draws an empty one.
  const part = numberOrNull(pct);
  return (
    <HomeCard
      {...(adjunct
        ? { icon: Payments, title: 'Mes heures et mon paiement', link: 'Détail', onLink: onDetail }
        : { icon: WorkOutline, title: 'Mon service' })}
      data-testid="vac-pay"
    >
      <Done>
        <b data-testid="kpi-heures">{unbroken(hoursText(doneEqTd ?? doneHours))}</b>{' '}
        {doneEqTd == null
          ? 'confirmées (équivalences non fixées : barème à approuver)'
          : unbroken(`éq. TD réalisées${due}`)}
      </Done>
      {part !== null && <PartBar part={part / 100} />}
      {adjunct ? <Pay current={me.current} /> : <Service progress={me.progress} />}
      <Explained data-testid="vac-calcul">
        <summary>
          {adjunct ? 'Comment est calculé le montant ?' : 'Comment sont comptées mes heures ?'}
        </summary>
        {adjunct
          ? 'Heures confirmées × équivalence (CM, TD, TP) × taux de votre grade, fixés par le barème de l’établissement.'
          : 'Heures confirmées converties en équivalent TD (CM, TD, TP) selon le barème de l’établissement, comparées au service dû de votre grade.'}{' '}
        {ds(me.notice)}
        {ds(me.exampleNotice) && <p>{ds(me.exampleNotice)}</p>}
      </Explained>
    </HomeCard>
  );
}

function Service({ progress }: { progress: unknown }) {
  const { target, remaining, complementary } = object<{
    target?: unknown;
    remaining?: unknown;
    complementary?: unknown;
  }>(progress);
  // Says under the service owed where it comes from, or that the grade is missing when there is no
  // target.
  const source = target == null ? 'grade non renseigné' : 'selon votre grade';
  return (
    <Below>
      <MiniFigures>
        <MiniFigure label="Service dû" value={hoursText(target)} text={source} />
        <MiniFigure label="Reste à faire" value={hoursText(remaining)} text="éq. TD" />
        <MiniFigure label="Compl." value={hoursText(complementary)} text="au-delà du service" />
      </MiniFigures>
    </Below>
  );
}

function Pay({ current }: { current: unknown }) {
  // No current statement is a normal state, so it gets an explanation instead of an empty amount.
  if (!isObject<CurrentStatement>(current)) {
    return (
      <Below>
        Aucun état de service en cours : il est préparé par le département à la fin du mois, à partir de vos
        séances confirmées.
      </Below>
    );
  }
  // May be empty, and then the colon and « brut » go too: a period « Mars » with the amount « 500
  // » reads « Mars : 500 brut », without it just « Mars ».
  const amount = ds(current.amountLabel);
  return (
    <Below>
      <b data-testid="kpi-montant">
        {unbroken(joined(ds(current.periodLabel) + (amount && ` : ${amount} brut`), ds(current.statusLabel)))}
      </b>
      <StepCells steps={objects<StatementStep>(current.steps)} />
    </Below>
  );
}

/**
 * The doubled && raises the specificity, so that these margins and colours win over single-class
 * rules of the surrounding card.
 */
const Done = styled('p')({
  '&&': { margin: '0 0 8px', color: PK.text2, fontSize: 13.5 },
  '& > b': { color: PK.ink, fontSize: 26, fontWeight: 800 },
});

const Below = styled('div')({
  marginTop: 12,
  color: PK.text2,
  fontSize: 13.5,
  '& > b': { color: PK.ink },
});
