/*
 * Shows today's presences in a sentence under a strip of bars for earlier days. The sentence
 * arrives ready made in `line`, while the strip is worked out here by `presenceTrend` from the
 * attendance block. A problem takes the place of the sentence without hiding the strip, so the two
 * parts can differ in what they know.
 */
import TrendingUp from '@mui/icons-material/TrendingUp';
import { styled } from '@mui/material/styles';
import type { AttendanceBlock } from '../../../../core/server/endpoints/direction_home';
import type { Problem } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { HomeCard } from '../../../shared/staff_home/home_card';
import { PK } from '../../../theme/palette';
import { presenceTrend } from './presence_lines';

interface PresencesCardProps {
  /**
   * When null, the card has no link to the register and does not claim that the last days were
   * without a roll.
   */
  attendance: AttendanceBlock | null;
  /** Of the figures: only the days before are compared. */
  day: string;
  /** The presences of today, in a sentence. */
  line: string;
  /** Why nobody knows them. */
  problem: Problem | null;
  onRegister: () => void;
}

/** Who was there today, and on the days before. */
export function PresencesCard({ attendance, day, line, problem, onRegister }: PresencesCardProps) {
  // At most five days, oldest first, so the strip reads from left to right.
  const trend = presenceTrend(attendance, day);
  return (
    <HomeCard
      icon={TrendingUp}
      title="Présences"
      link={attendance ? 'Registre' : undefined}
      onLink={onRegister}
      data-testid="bloc-presences"
    >
      {trend.length > 0 && (
        <Strip>
          {trend.map(({ day, weekday, rate }) => (
            <li key={day}>
              <b>{`${Math.round(rate)} %`}</b>
              <Bar style={{ height: 90 * Math.min(1, Math.max(0.04, rate / 100)) }} />
              <span>{weekday}</span>
            </li>
          ))}
        </Strip>
      )}
      {attendance && trend.length === 0 && <p>Aucun appel enregistré ces derniers jours.</p>}
      <Today data-testid="presences-aujourdhui">{problem ? <Unavailable problem={problem} /> : line}</Today>
    </HomeCard>
  );
}

/**
 * Aligned at the bottom so that bars of different heights share one base. The minimum height
 * leaves room for the tallest bar, 90 pixels, with the rate above it and the weekday below.
 */
const Strip = styled('ul')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: 10,
  minHeight: 130,
  margin: '0 0 10px',
  padding: 0,
  listStyle: 'none',
  '& > li': {
    display: 'flex',
    flex: '1 1 0',
    flexDirection: 'column',
    alignItems: 'center',
    gap: 4,
    color: PK.text3,
    fontSize: 12,
  },
  '& b': { color: PK.ink },
});

/**
 * The height is set by the card: a rate of 60 gives 54 pixels, while one under 4 is drawn as 4, or
 * 3.6 pixels, to stay visible.
 */
const Bar = styled('div')({ width: '100%', maxWidth: 44, borderRadius: 6, backgroundColor: '#2DD4BF' });

const Today = styled('div')({
  padding: '9px 11px',
  borderRadius: 12,
  backgroundColor: PK.surface2,
  color: PK.ink,
  fontSize: 13.5,
});
