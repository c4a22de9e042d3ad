/*
 * Shows the copies of a paper as a table of fields to type marks in. Typing goes to `marking.type`
 * and leaving a field to `marking.save`; `useObservable` has the table drawn again when the
 * marking changes, and the rows get their new values as props. Enter moves the focus on, and with
 * that saves the field it leaves.
 */
import InputAdornment from '@mui/material/InputAdornment';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { type KeyboardEvent, memo } from 'react';
import { num } from '../../../format/amounts';
import { Panel } from '../../../kit/cards';
import { LongList } from '../../../kit/long_list';
import { Tag } from '../../../kit/marks';
import { PK } from '../../../theme/palette';
import { useObservable } from '../../../use_observable';
import { isMarked, type Marking } from './marking';

interface CopyTableProps {
  marking: Marking;
  editable: boolean;
}

/** All copies below one another. Leaving a field saves it. */
export function CopyTable({ marking, editable }: CopyTableProps) {
  const { copies } = useObservable(marking);
  return (
    <Panel>
      <Rows onKeyDown={leaveOnEnter}>
        <LongList items={copies}>
          {(copy, place) => (
            <Row
              key={copy.code}
              marking={marking}
              place={place}
              typed={copy.typed}
              marked={isMarked(copy)}
              saving={copy.saving !== null}
              problem={marking.problem(copy)}
              editable={editable}
            />
          )}
        </LongList>
      </Rows>
    </Panel>
  );
}

/**
 * What changes about a copy comes as plain values, because `memo` compares props by identity: a
 * change inside `marking` alone would not draw the row again.
 */
interface RowProps extends CopyTableProps {
  place: number;
  typed: string;
  marked: boolean;
  /**
   * Makes the field read-only and not disabled, so it can keep the focus while its mark is being
   * sent.
   */
  saving: boolean;
  /**
   * Null when nothing is wrong; a text marks the field as wrong and stands below it.
   */
  problem: string | null;
}

/** An exam has hundreds of copies: only the one that changes draws again. */
const Row = memo(function Row({ marking, place, typed, marked, saving, problem, editable }: RowProps) {
  // `place` counts from 0 and must be the copy's index in `marking.copies`; the number shown is
  // one higher.
  const copy = marking.copies[place]!;
  return (
    <li>
      <span>{place + 1}</span>
      <b>{copy.code}</b>
      <TextField
        size="small"
        value={typed}
        disabled={!editable}
        error={problem !== null}
        helperText={problem}
        onChange={({ target }) => marking.type(copy, target.value)}
        onBlur={() => void marking.save(copy)}
        slotProps={{
          input: {
            endAdornment: <InputAdornment position="end">{`/ ${num(marking.scale)}`}</InputAdornment>,
          },
          htmlInput: {
            'data-testid': `corr-row-${copy.code}`,
            'aria-label': `Note de la copie ${copy.code}`,
            inputMode: 'decimal',
            enterKeyHint: 'next',
            autoComplete: 'off',
            readOnly: saving,
          },
        }}
      />
      <div>{marked ? <Tag kind="success" label="Enregistrée" /> : <Tag kind="info" label="À noter" />}</div>
    </li>
  );
});

/** The keyboard's own key leads to the next copy; from the last one it leaves the table. */
function leaveOnEnter(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter') return;
  // Read from the page at each press, in the order of the document, so the rows drawn at that
  // moment count.
  const fields = [...event.currentTarget.querySelectorAll('input')];
  const place = fields.indexOf(event.target as HTMLInputElement);
  // With three fields, Enter in the first (place 0) focuses the second, and the first one's blur
  // saves it. In the last (place 2) there is no field 3, so it is blurred instead, which saves it
  // too.
  if (fields[place + 1]) fields[place + 1]!.focus();
  else fields[place]?.blur();
}

/**
 * The list's own numbers are off, since each row writes its place itself.
 */
const Rows = styled('ol')({
  margin: 0,
  padding: 0,
  listStyle: 'none',
  '& > li': {
    display: 'flex',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: '6px 10px',
    padding: '8px 0',
    borderBottom: `1px solid ${PK.line}`,
  },
  '& > li:last-child': { borderBottom: 'none' },
  '& > li > span': { flex: 'none', width: 30, color: PK.muted },
  '& > li > b': { flex: '1 1 8ch', color: PK.ink, fontFamily: 'monospace', overflowWrap: 'anywhere' },
  '& > li > .MuiTextField-root': { flex: 'none', minWidth: 120 },
  // Enlarged marks take more room; what is wrong with one does not.
  '& input': { '@supports (field-sizing: content)': { flex: 1, width: 'auto', fieldSizing: 'content' } },
  '& .MuiFormHelperText-root': { width: 0, minWidth: '100%', marginInline: 0 },
  // On a phone it goes under the field.
  '& > li > div:last-child': { flex: 'none', minWidth: 120, marginLeft: 'auto' },
});
