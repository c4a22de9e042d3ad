/*
 * Shows a student's credits as a bar in three parts above a line of figures and a note. The record
 * comes untyped, so its fields are turned into counts first, and the bar and the figures share
 * them.
 */
import School from '@mui/icons-material/SchoolOutlined';
import { styled } from '@mui/material/styles';
import { count, object } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { SeeAll } from '../../../../kit/buttons';
import { Card2 } from '../../../../kit/cards';
import { fillc, PK } from '../../../../theme/palette';

interface Credits {
  acquired?: unknown;
  total?: unknown;
  inProgress?: unknown;
  inscribed?: unknown;
  note?: unknown;
}

/** The credits acquired, and those under way. */
export function CreditsCard({ credits, onAll }: { credits: unknown; onAll: () => void }) {
  const { acquired, total, inProgress, inscribed, note } = object<Credits>(credits);
  // The inscribed credits stand in only where inProgress is null or undefined; an inProgress of 0
  // stays 0.
  const [gained, all, underWay] = [count(acquired), count(total), count(inProgress ?? inscribed)];
  // A whole percentage kept between 0 and 100: 45 of 180 gives 25, and 70 of 180 gives 38. It
  // divides by the total, so the bar is drawn only when that is above 0.
  const part = (many: number) => Math.min(100, Math.max(0, Math.trunc((many * 100) / all)));
  return (
    <Card2
      icon={School}
      title="Mes crédits"
      trailing={<SeeAll label="Voir" onTap={onAll} />}
      data-testid="acad-credits"
    >
      {all > 0 && (
        <Bar>
          <span style={{ flexGrow: part(gained), backgroundColor: fillc('#22C55E') }} />
          <span style={{ flexGrow: part(underWay), backgroundColor: fillc('#C7D7FE') }} />
          <span style={{ flexGrow: 100 - part(gained + underWay), backgroundColor: fillc('#E5EAF2') }} />
        </Bar>
      )}
      <Line>{`Acquis ${gained} / ${ds(total, '-')} · en cours (UE validées) : ${underWay}`}</Line>
      <Note>{ds(note)}</Note>
    </Card2>
  );
}

/**
 * The parts grow in proportion, so they fill the bar even when rounding makes them add up to 99.
 */
const Bar = styled('div')({
  display: 'flex',
  height: 10,
  marginBottom: 8,
  borderRadius: 5,
  overflow: 'hidden',
});

const Line = styled('div')({ color: PK.ink, fontSize: 14 });

const Note = styled('div')({ marginTop: 2, color: PK.muted, fontSize: 12.5 });
