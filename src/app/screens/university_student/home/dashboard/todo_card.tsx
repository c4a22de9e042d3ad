/*
 * Lists the tasks that wait for the student, with their number in the corner. A task whose action
 * is an object becomes a row to tap, which leads to a place of the space through placeOf; one
 * without is a plain row marked for the desk.
 */
import CheckBox from '@mui/icons-material/CheckBoxOutlined';
import CheckCircle from '@mui/icons-material/CheckCircleOutlined';
import Checklist from '@mui/icons-material/Checklist';
import UploadFile from '@mui/icons-material/UploadFileOutlined';
import VerifiedUser from '@mui/icons-material/VerifiedUserOutlined';
import type { PortalTask } from '../../../../../core/server/endpoints/portal_studies';
import { isObject, objects } from '../../../../../core/server/readers';
import { ds } from '../../../../format/texts';
import { Card2 } from '../../../../kit/cards';
import { IconTile } from '../../../../kit/icon_tile';
import { FactRow, ListRow } from '../../../../kit/list_row';
import { Tag } from '../../../../kit/marks';
import { AcadInfo } from '../../../../kit/notices';
import { academyTone } from '../../../../shared/academy_tone';
import { PRIMARY, tonec } from '../../../../theme/palette';
import { StatusColors } from '../../../../theme/status_colors';
import type { StudentSection } from '../../sections';

/**
 * Keyed by the kind of a task. A kind that is not listed here gets the checklist icon and the same
 * orange as PIECES.
 */
const looks: Record<string, { icon: typeof Checklist; color: string }> = {
  GARANT: { icon: VerifiedUser, color: '#7C3AED' },
  PIECES: { icon: UploadFile, color: '#E07B0A' },
};

interface TodoCardProps {
  tasks: unknown;
  open: (section: StudentSection) => void;
}

/** What waits for the student; what has no place here is done at the desk. */
export function TodoCard({ tasks, open }: TodoCardProps) {
  // The list is not cut, so the number in the corner matches the rows below. With no task, the
  // number is left out and a notice takes the place of the rows.
  const all = objects<PortalTask>(tasks);
  return (
    <Card2
      icon={CheckBox}
      title="À faire"
      data-testid="acad-todo"
      trailing={
        all.length > 0 && (
          <b data-testid="acad-todo-count" style={{ color: PRIMARY }}>
            {all.length}
          </b>
        )
      }
    >
      {all.length === 0 && (
        <AcadInfo icon={CheckCircle} bg={StatusColors.confirmeBg} fg={StatusColors.confirmeFg}>
          Rien à faire pour le moment
        </AcadInfo>
      )}
      {all.map(({ kind, title, detail, action }, place) => {
        const { icon, color } = looks[ds(kind)] ?? { icon: Checklist, color: '#E07B0A' };
        // Shared by both forms of the row, which differ in their tag and in whether they can be
        // tapped.
        const row = {
          start: <IconTile icon={icon} color={tonec(color)} size={36} />,
          title: ds(title),
          text: ds(detail),
        };
        // Only the presence of an action object decides. Its target is matched by its ending: one
        // that ends with "frais" opens the fees, while one that ends with none of the three known
        // names opens "ue".
        return isObject<{ to?: unknown }>(action) ? (
          <ListRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
            key={place}
            {...row}
            end={<Tag label="À faire" tone={academyTone('EN_ATTENTE')} />}
            onClick={() => open(placeOf(ds(action.to)))}
          />
        ) : (
          <FactRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two may bear the same title.
            key={place}
            {...row}
            end={<Tag label="Au guichet" tone={academyTone('A_VALIDER')} />}
          />
        );
      })}
    </Card2>
  );
}

/** Where a page of the computer has its like here. */
const placeOf = (to: string): StudentSection =>
  (['garants', 'frais', 'pieces'] as const).find((place) => to.endsWith(place)) ?? 'ue';
