/*
 * Shows one common test to a teacher, with the actions open to them. The wording and the choice of
 * buttons come from common_test_rules, so the card only lays them out. It doesn't navigate either:
 * a touch calls onEnter or onSubject, and the page decides what opens.
 */
import Edit from '@mui/icons-material/Edit';
import EventNote from '@mui/icons-material/EventNote';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { CommonTest } from '../../../../core/server/endpoints/common_tests';
import { count, text } from '../../../../core/server/readers';
import { Primary } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { fgc, PK } from '../../../theme/palette';
import { actionsOf, isCancelled, scaleLine, scheduleLine, taskLook } from './common_test_rules';

/**
 * Shared by the main button and the smaller one, which lead to the same document.
 */
const SUBJECT = 'Ouvrir le sujet (filigrané)';

interface CommonTestCardProps {
  test: CommonTest;
  onEnter: () => void;
  onSubject: () => void;
}

export function CommonTestCard({ test, onEnter, onSubject }: CommonTestCardProps) {
  const { task, graded, total } = test;
  // As text, a field that is missing becomes an empty string, which the conditions below treat as
  // nothing to show.
  const [id, instructions, reason] = [test.id, test.instructions, test.cancelledReason].map(text);
  // Main is 'enter', 'subject' or null, so there is at most one main button. Besides adds the
  // smaller one for the subject.
  const { main, besides } = actionsOf(test);
  // The test id names the class too, because one test can be listed for several classes. The count
  // of grades, such as 0 / 25, appears only while they are to be entered or have been submitted.
  return (
    <Card2
      title={`${text(test.subjectName)} - ${text(test.title)}`}
      icon={EventNote}
      trailing={<Tag {...taskLook(test)} />}
      data-testid={`ct-${id}-${text(test.classId)}`}
    >
      <Facts>
        <p>{scheduleLine(test)}</p>
        <small>{scaleLine(test)}</small>
        {instructions && <p>{instructions}</p>}
        {isCancelled(test) && reason && <p style={{ color: fgc('#B42318') }}>{`Annulé : ${reason}`}</p>}
        {(task === 'A_CORRIGER' || task === 'SOUMISE') && (
          <b>{`Notes saisies : ${count(graded)} / ${count(total)}`}</b>
        )}
      </Facts>
      {main === 'enter' && (
        <Primary
          icon={Edit}
          label="Saisir les notes"
          data-testid={`ct-enter-${text(test.evaluationId)}`}
          onTap={onEnter}
        />
      )}
      {main === 'subject' && (
        <Primary icon={PictureAsPdf} label={SUBJECT} data-testid={`ct-subject-${id}`} onTap={onSubject} />
      )}
      {besides && (
        <Button startIcon={<PictureAsPdf />} onClick={onSubject} sx={{ minHeight: 44, marginTop: '6px' }}>
          {SUBJECT}
        </Button>
      )}
    </Card2>
  );
}

/**
 * Instructions come as plain text: pre-line keeps their line breaks, and a long word may break
 * anywhere rather than widen the card.
 */
const Facts = styled('div')({
  display: 'grid',
  gap: 6,
  marginBottom: 12,
  color: PK.body,
  fontSize: 14,
  '& > p': { margin: 0, overflowWrap: 'anywhere', whiteSpace: 'pre-line' },
  '& > small': { color: PK.muted, fontSize: 12.5 },
  '& > b': { color: PK.ink },
});
