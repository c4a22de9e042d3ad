/*
 * Shows the general average out of 20 or, while there is none, says that it will come with the
 * report card. It calculates nothing from the single marks.
 */
import BarChart from '@mui/icons-material/BarChart';
import { styled } from '@mui/material/styles';
import { numberOrNull } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { inkc, PK, PRIMARY } from '../../../theme/palette';

interface GeneralAverageProps {
  /** Of the report card. */
  average: unknown;
  /** The name of the period, when it has one. */
  period: string;
}

/** It comes with the report card alone. */
export function GeneralAverage({ average, period }: GeneralAverageProps) {
  // Whatever isn't a number becomes null and leads to the sentence. The test below is against
  // null, so an average of zero still counts as known. For a period "Trimestre 1" the sentence
  // ends in "du trimestre 1"; for an empty one, in "de la période".
  const known = numberOrNull(average);
  return (
    <Card2 data-testid="notes-general">
      <Facts>
        <IconTile icon={BarChart} color={PRIMARY} size={46} />
        <div>
          <small>Moyenne générale</small>
          {known === null ? (
            <p>{`Moyenne : au bulletin ${period ? `du ${period.toLowerCase()}` : 'de la période'}`}</p>
          ) : (
            <p>
              <b>{num(known)}</b> /20
            </p>
          )}
        </div>
      </Facts>
    </Card2>
  );
}

const Facts = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  '& > div': { minWidth: 0 },
  '& small': { color: PK.muted, fontSize: 13 },
  '& p': { margin: 0, color: PK.body },
  '& p > b': { color: inkc(PRIMARY), fontSize: 28, fontWeight: 800, lineHeight: 1.2 },
});
