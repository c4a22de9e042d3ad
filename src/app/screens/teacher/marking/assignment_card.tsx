/*
 * Draws one correction assignment as a card: its exam, its progress and a button.
 * `correctionAction` decides what can be done, and its `kind` steers both the tag at the top and
 * the button below. Only the kind 'primary' gives a button that calls `onOpen`.
 */
import ArrowForward from '@mui/icons-material/ArrowForward';
import EditNote from '@mui/icons-material/EditNote';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { CorrectionAssignment } from '../../../../core/server/endpoints/exam_papers';
import { count, text } from '../../../../core/server/readers';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { PK } from '../../../theme/palette';
import { correctionAction, rankLabel } from './correction_action';
import { Progress } from './progress';

/**
 * The order counts. A suspended assignment has the kind 'off' and would otherwise pass for a
 * draft, and one that was submitted again after a reopening has the kind 'done', so it shows
 * 'Soumise' and not 'Reprise'.
 */
function stateTag({ status, reopenedAt }: CorrectionAssignment, kind: string) {
  if (status === 'SUSPENDU') return <Tag kind="danger" label="Suspendu" />;
  if (kind === 'done') return <Tag kind="success" label="Soumise" />;
  return <Tag kind="info" label={reopenedAt ? 'Reprise' : 'Brouillon'} />;
}

interface AssignmentCardProps {
  assignment: CorrectionAssignment;
  /**
   * Reached from the button of an open assignment only; the disabled button carries no handler.
   */
  onOpen: () => void;
}

/** How far a correction is, and the one thing to do with it. */
export function AssignmentCard({ assignment, onOpen }: AssignmentCardProps) {
  const { rank, examName, examRef, sitsOn, startsAt } = assignment;
  const paper = text(assignment.paper);
  // Read as numbers once, so that the written figure and the bar agree.
  const [done, copies] = [count(assignment.done), count(assignment.copies)];
  const action = correctionAction(assignment);
  // The rank belongs to the key because one paper can be corrected at several ranks. With paper
  // 'epreuve-2' and rank 1 the button is found as 'go-epreuve-2-1'.
  const key = `${text(assignment.paperId)}-${count(rank)}`;
  return (
    <Card2
      title={paper}
      icon={EditNote}
      trailing={stateTag(assignment, action.kind)}
      data-testid={`correction-${key}`}
    >
      <Facts>
        <p>{joined(text(examName), text(examRef))}</p>
        <p>{`${rankLabel(rank) || 'Correction'} · épreuve du ${dateFr(text(sitsOn))} à ${text(startsAt)}`}</p>
        <small>Échéance : avant la validation des notes par le jury</small>
        <div>
          <b>Progression</b>
          <strong>{`${done} / ${copies}`}</strong>
        </div>
      </Facts>
      <Progress name={`Progression - ${paper}`} done={done} total={copies} />
      <Why>{action.text}</Why>
      {action.kind === 'primary' ? (
        <Primary icon={ArrowForward} label={action.label} data-testid={`go-${key}`} onTap={onOpen} />
      ) : (
        <Button fullWidth disabled variant="outlined" data-testid={`go-${key}`} sx={{ minHeight: 50 }}>
          {action.label}
        </Button>
      )}
    </Card2>
  );
}

const Facts = styled('div')({
  color: PK.body,
  fontSize: 14,
  '& > p': { margin: '0 0 4px' },
  '& > small': { color: PK.muted, fontSize: 12.5 },
  '& > div': { display: 'flex', justifyContent: 'space-between', gap: 8, marginTop: 12, color: PK.ink },
  '& strong': { fontWeight: 800 },
});

const Why = styled('p')({ margin: '0 0 12px', color: PK.body, fontSize: 14 });
