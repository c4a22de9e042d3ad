/*
 * Lists the student's administrative steps of the year with their status. The steps come untyped
 * and are read into objects, then at most four become rows, in the order received.
 */
import CheckCircle from '@mui/icons-material/CheckCircleOutlined';
import Checklist from '@mui/icons-material/Checklist';
import { objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { IconTile } from '../../../../kit/icon_tile';
import { FactRow } from '../../../../kit/list_row';
import { Tag } from '../../../../kit/marks';
import { Nothing } from '../../../../kit/notices';
import { academyTone } from '../../../../shared/academy_tone';

/**
 * Nothing is promised about the fields, so the texts go through ds before they are shown.
 */
interface YearStep {
  status?: unknown;
  statusLabel?: unknown;
  title?: unknown;
  detail?: unknown;
}

/** Where the student stands with the administration. */
export function StepsCard({ steps }: { steps: unknown }) {
  // An empty list gives the notice and no rows. With six steps, the first four are shown and the
  // other two left out. The icon and the tag take their colours from the same status, so they
  // agree.
  const all = objects<YearStep>(steps);
  return (
    <Card2 icon={Checklist} title="Mes démarches" data-testid="acad-steps">
      {all.length === 0 && <Nothing>Aucune démarche enregistrée cette année.</Nothing>}
      {all.slice(0, 4).map(({ status, statusLabel, title, detail }, place) => (
        <FactRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
          key={place}
          start={<IconTile icon={CheckCircle} color={academyTone(status).foreground} size={36} />}
          title={ds(title)}
          text={ds(detail)}
          end={<Tag label={ds(statusLabel)} tone={academyTone(status)} />}
        />
      ))}
    </Card2>
  );
}
