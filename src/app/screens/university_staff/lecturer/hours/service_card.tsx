/*
 * Shows how far the lecturer's hours have come, as a text, a bar and a note. The category of the
 * teacher chooses the title, the key figures feed the text and the bar, and the note names the
 * contract or, failing that, says that no target is set.
 */
import BarChart from '@mui/icons-material/BarChart';
import { styled } from '@mui/material/styles';
import type { HoursDone, Lecturer, LecturerRecord } from '../../../../../core/server/endpoints/lecturer';
import { count, object } from '../../../../../core/server/readers';
import { ds, joined, unbroken } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { PartBar } from '../../../../kit/figures/part_bar';
import { PK } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';
import { hoursDone } from './statement_words';

/** How much is done of the hours of the contract, or of the service due. */
export function ServiceCard({ me }: { me: LecturerRecord }) {
  const { category, contractRef, gradeLabel } = object<Lecturer>(me.teacher);
  const kpis = object<HoursDone>(me.kpis);
  // Compared with null, so that 0 % still counts as a known target. The text is only used without
  // a contract reference: with one, the note names the contract even if the percentage is missing.
  const unknownTarget = kpis.pct == null ? 'Cible non fixée par l’établissement' : '';
  return (
    <Card2
      icon={BarChart}
      title={category === 'VACATAIRE' ? 'Mon contrat' : 'Mon service'}
      data-testid="vac-contract"
    >
      <Done>
        <span>Réalisé</span>
        <b>{unbroken(hoursDone(kpis))}</b>
      </Done>
      <PartBar part={count(kpis.pct) / 100} color={StatusColors.confirmeFg} />
      <Note>
        {contractRef == null ? unknownTarget : joined(`Contrat ${ds(contractRef)}`, ds(gradeLabel))}
      </Note>
    </Card2>
  );
}

const Done = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'space-between',
  gap: '2px 12px',
  margin: '0 0 8px',
  color: PK.body,
  '& > b': { color: PK.ink },
});

/**
 * The note is empty when there is neither a contract reference nor a missing percentage; hiding it
 * then also removes its margin.
 */
const Note = styled('p')({
  margin: '8px 0 0',
  color: PK.muted,
  fontSize: 12.5,
  '&:empty': { display: 'none' },
});
