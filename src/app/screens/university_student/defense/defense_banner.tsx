/*
 * Draws the coloured banner at the top of a defence, with its status, title, day, hours and room.
 * The values come from the planned part of the view, and each missing one is replaced by its own
 * 'à fixer', so a defence planned in part still shows what is known.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import Place from '@mui/icons-material/PlaceOutlined';
import Schedule from '@mui/icons-material/Schedule';
import { styled } from '@mui/material/styles';
import { text } from '../../../../core/server/readers';
import { longDay } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { PRIMARY, pfill } from '../../../theme/palette';
import type { MyDefenseView } from './defense_views';

/**
 * A status that is not listed here, or is missing, is shown as 'À fixer'.
 */
const statuses: Record<string, string> = { PLANIFIEE: 'Planifiée', PV_SIGNE: 'PV signé', ANNULEE: 'Annulée' };

/** When and where a defence is held. */
export function DefenseBanner({ view: { id, title, pairRef, planned } }: { view: MyDefenseView }) {
  // These come unchecked from the server and are turned into text where they are shown. The
  // heading depends on pairRef instead: 'B-12' gives 'SOUTENANCE EN BINÔME · B-12', null gives 'MA
  // SOUTENANCE'.
  const { date, start, end, room, status } = planned;
  return (
    <Banner data-testid={`defense-hero-${id}`}>
      <header>
        <small>{pairRef ? `SOUTENANCE EN BINÔME · ${pairRef}` : 'MA SOUTENANCE'}</small>
        <span>{statuses[ds(status)] ?? 'À fixer'}</span>
      </header>
      <h2>{title}</h2>
      <p data-testid={`defense-date-${id}`}>
        <CalendarMonth />
        {text(date) ? longDay(text(date)) : 'Date à fixer'}
      </p>
      <p>
        <Schedule />
        {text(start) ? `${text(start)} – ${text(end)}` : 'Heure à fixer'}
      </p>
      <p data-testid={`defense-room-${id}`}>
        <Place />
        {ds(room) || 'Salle à fixer'}
      </p>
    </Banner>
  );
}

/**
 * The small heading grows to fill its row, which pushes the status to the right edge, and the
 * status wraps below when room is short. The line under the title is white at one third opacity,
 * 0x55 being 85 of 255. A long word in the title breaks rather than overflow.
 */
const Banner = styled('div')({
  padding: 16,
  borderRadius: 18,
  backgroundColor: pfill(PRIMARY),
  color: '#FFFFFF',
  '& > header': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  '& small': { flex: '1 1 10em', fontSize: 12, fontWeight: 800, letterSpacing: 0.5 },
  '& > header > span': {
    padding: '3px 10px',
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
    color: '#0F172A',
    fontSize: 12,
    fontWeight: 700,
  },
  '& > h2': {
    margin: '8px 0 10px',
    paddingBottom: 10,
    borderBottom: '1px solid #FFFFFF55',
    fontSize: 19,
    overflowWrap: 'anywhere',
  },
  '& > p': { display: 'flex', alignItems: 'center', gap: 8, margin: '4px 0', fontWeight: 600 },
  '& svg': { fontSize: 20 },
});
