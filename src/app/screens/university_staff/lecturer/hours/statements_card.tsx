/*
 * Lists the statements of the record, one row each, in the order they come in. The wording and the
 * status behind each tag's colour are worked out in statement_words, so this component only lays
 * them out. It holds no state and sorts nothing.
 */
import History from '@mui/icons-material/History';
import { styled } from '@mui/material/styles';
import type { LecturerRecord, PastStatement } from '../../../../../core/server/endpoints/lecturer';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { FactRow } from '../../../../kit/list_row';
import { Tag } from '../../../../kit/marks';
import { Nothing } from '../../../../kit/notices';
import { academyTone } from '../../../../shared/academy_tone';
import { PK } from '../../../../theme/palette';
import { shortMonth, statementFacts, statementStatus } from './statement_words';

/** The statements of the months before. */
export function StatementsCard({ me }: { me: LecturerRecord }) {
  // Also covers a record without statements: the list is then empty and the notice shows alone.
  const statements = objects<PastStatement>(me.statements);
  // The text of a row has a second line when the statement was sent back with a reason. A status
  // that statementStatus doesn't name takes the tone of PROVISOIRE.
  return (
    <Card2 icon={History} title="Par mois" data-testid="vac-months">
      {statements.length === 0 && <Nothing>Aucun état de service pour le moment.</Nothing>}
      {statements.map((statement, place) => (
        <FactRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a month may have two, once one was sent back.
          key={place}
          start={<Month>{shortMonth(statement.periodLabel)}</Month>}
          title={ds(statement.periodLabel)}
          text={statementFacts(statement)}
          end={
            <Tag label={ds(statement.statusLabel)} tone={academyTone(statementStatus(statement.status))} />
          }
        />
      ))}
    </Card2>
  );
}

/**
 * The minimum width keeps the titles aligned though the short months differ in length.
 */
const Month = styled('b')({ flex: 'none', minWidth: 48, color: PK.ink, fontWeight: 800 });
