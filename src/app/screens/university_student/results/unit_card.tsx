/*
 * Shows one teaching unit as a card: its heading, a row for each element, then a tag with the
 * outcome. The elements go through objects() before they are mapped, and their fields are declared
 * unknown, so names and marks reach the page through formatters. The tag takes its tone from the
 * raw status and its words from the server's label, except for INCOMPLETE, which has a fixed text.
 */
import { styled } from '@mui/material/styles';
import type { UnitResult } from '../../../../core/server/endpoints/portal_studies';
import { count, numberOrNull, objects } from '../../../../core/server/readers';
import { acadNote } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { Tag } from '../../../kit/marks';
import { academyTone } from '../../../shared/academy_tone';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';

interface ElementResult {
  name?: unknown;
  /** Of the continuous assessment. */
  cc?: unknown;
  exam?: unknown;
  /**
   * Turns the row's mark to the alert colour below 10: 9.5 does, 10 doesn't. Where numberOrNull
   * gives null, 10 stands in, so a mark still to come isn't flagged.
   */
  average?: unknown;
}

/** The results of one teaching unit, element by element. */
export function UnitCard({ unit }: { unit: UnitResult }) {
  const { code, name, credits, status, statusLabel, creditsAcquired, elements } = unit;
  // Named above zero alone: 6 gives " · 6 cr.", 0 adds nothing to the label. INCOMPLETE drops it
  // whatever its value.
  const gained = count(creditsAcquired) > 0 ? ` · ${count(creditsAcquired)} cr.` : '';
  return (
    <Card>
      <header>
        <h2>{`${ds(code)} · ${ds(name)}`}</h2>
        <small>{`${ds(credits)} cr.`}</small>
      </header>
      {objects<ElementResult>(elements).map(({ name: element, cc, exam, average }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same name.
        <Element key={place}>
          <span>{ds(element)}</span>
          <small>{`CC ${acadNote(cc)} · Ex. ${acadNote(exam)}`}</small>
          <b data-low={(numberOrNull(average) ?? 10) < 10}>{acadNote(average)}</b>
        </Element>
      ))}
      <Tag
        label={status === 'INCOMPLETE' ? 'Note à venir' : ds(statusLabel) + gained}
        tone={academyTone(status)}
      />
    </Card>
  );
}

/**
 * The rule for small reaches into the element rows too, and mutes their CC and Ex. line.
 */
const Card = styled('section')({
  minWidth: 0,
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '& > header': { display: 'flex', alignItems: 'baseline', gap: 8, marginBottom: 6 },
  '& h2': { flex: 1, minWidth: 0, margin: 0, color: PK.ink, fontSize: 15, overflowWrap: 'anywhere' },
  '& small': { color: PK.muted, fontSize: 12.5 },
});

const Element = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'baseline',
  gap: '2px 10px',
  padding: '5px 0',
  color: PK.ink,
  fontSize: 14,
  '&:last-of-type': { marginBottom: 8 },
  '& > span': { flex: '1 1 8em', minWidth: 0, overflowWrap: 'anywhere' },
  '& > b': { minWidth: '3.2em', textAlign: 'right' },
  '& > b[data-low=true]': { color: StatusColors.alerteFg },
});
