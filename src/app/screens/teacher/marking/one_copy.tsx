/*
 * Shows the copy at the Marking's current place, with its anonymous code and one large field for
 * its mark. Typing goes to `marking.type`, and the button and the keyboard's submit share one path
 * through `marking.next`, which saves and then moves on. The component keeps no mark of its own:
 * text, place, errors and the saving state are all read from the observed Marking.
 */
import CheckIcon from '@mui/icons-material/Check';
import ChevronLeft from '@mui/icons-material/ChevronLeft';
import ChevronRight from '@mui/icons-material/ChevronRight';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import TextField from '@mui/material/TextField';
import { useRef } from 'react';
import { num } from '../../../format/amounts';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { submits } from '../../../kit/fields/submits';
import { PK } from '../../../theme/palette';
import { useObservable } from '../../../use_observable';
import type { Marking } from './marking';

interface OneCopyProps {
  marking: Marking;
  /**
   * When false, the field is disabled and the save button is gone, but the arrows still turn the
   * pages.
   */
  editable: boolean;
}

/** One copy at a time, as it lies on the desk. The arrows only turn the pages: they save nothing. */
export function OneCopy({ marking, editable }: OneCopyProps) {
  const { copies, place, scale } = useObservable(marking);
  const field = useRef<HTMLInputElement>(null);
  // Needs at least one copy: with an empty list the place is 0 and there is nothing there.
  // MarkingView shows its empty state instead in that case.
  const copy = copies[place]!;
  const last = place === copies.length - 1;
  // The reason the last save failed comes before what is wrong with the text. On a scale of 20,
  // "20,25" gives the message that it exceeds the scale; typing again clears a failure.
  const problem = marking.problem(copy);
  // The form outlives the button when the page is locked, hence the check here. A failed save
  // leaves the same copy shown. The focus is put back in either case, because a press on the
  // button may have taken it from the field.
  const next = async () => {
    if (!editable) return;
    await marking.next();
    field.current?.focus();
  };
  // During a save the field is read-only rather than disabled, since a disabled input can't keep
  // the focus.
  return (
    <Panel>
      <Turn>
        <IconButton title="Copie précédente" disabled={place === 0} onClick={() => marking.show(place - 1)}>
          <ChevronLeft />
        </IconButton>
        <span>{`Copie ${place + 1} sur ${copies.length}`}</span>
        <IconButton title="Copie suivante" disabled={last} onClick={() => marking.show(place + 1)}>
          <ChevronRight />
        </IconButton>
      </Turn>
      {/* Told each time: the focus stays in the field while the copies change. */}
      <Code role="status">
        <small>Code anonyme</small>
        <b data-testid="corr-code">{copy.code}</b>
      </Code>
      <form onSubmit={submits(() => void next())}>
        <TextField
          fullWidth
          autoFocus
          inputRef={field}
          label={`Note sur ${num(scale)}`}
          value={copy.typed}
          disabled={!editable}
          error={problem !== null}
          helperText={problem ?? 'Touche « Suivant » du clavier : enregistrer et passer à la copie suivante.'}
          onChange={({ target }) => marking.type(copy, target.value)}
          slotProps={{
            htmlInput: {
              'data-testid': 'corr-input',
              inputMode: 'decimal',
              enterKeyHint: 'next',
              autoComplete: 'off',
              readOnly: copy.saving !== null,
              style: { fontSize: 28, fontWeight: 800, textAlign: 'center' },
            },
          }}
          sx={{ marginBottom: 1.5 }}
        />
        {editable && (
          <Primary
            icon={CheckIcon}
            label={last ? 'Enregistrer' : 'Enregistrer et copie suivante'}
            data-testid="corr-next"
            busy={copy.saving !== null}
            onTap={() => void next()}
          />
        )}
      </form>
    </Panel>
  );
}

const Turn = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  color: PK.body,
  fontWeight: 600,
});

/**
 * A long code without spaces may break at any character, or it would overflow a narrow screen at
 * this size.
 */
const Code = styled('div')({
  margin: '8px 0 18px',
  textAlign: 'center',
  '& > small': { display: 'block', color: PK.muted, fontSize: 12.5 },
  '& > b': {
    color: PK.ink,
    fontFamily: 'monospace',
    fontSize: 32,
    fontWeight: 900,
    letterSpacing: 2,
    overflowWrap: 'anywhere',
  },
});
