/*
 * Lists the justifications that wait for a decision and opens each in a sheet. `Online` loads them
 * and hands over both the rows and a `reload`; when a sheet returns decisions, these are applied
 * through `reload`, so that the count and the rows follow what was just done. Reading the attached
 * file is left to a computer, as the last notice says.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import { styled } from '@mui/material/styles';
import type { DirectionSpace } from '../../../../core/rules/direction';
import {
  attendanceJustifications,
  type JustificationToDecide,
} from '../../../../core/server/endpoints/absences';
import { count, objects } from '../../../../core/server/readers';
import { Online } from '../../../exchange/load_frame';
import { counted } from '../../../format/amounts';
import { ds, joined, listedName } from '../../../format/texts';
import { MInfo } from '../../../kit/notices';
import { useNavigator } from '../../../navigation/navigator';
import { DList, DPage, DRow, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { JustificatifSheet } from './justificatif_sheet';
import { type Decided, periodOf, withDecision } from './justification_texts';

interface JustificatifsPageProps {
  app: AppState;
  direction: DirectionSpace;
}

/** The justifications of absences that wait for a decision. */
export function JustificatifsPage({ app, direction }: JustificatifsPageProps) {
  const navigator = useNavigator();
  return (
    <DPage title="Justificatifs à examiner">
      <Online
        app={app}
        title="Justificatifs"
        load={async (api) =>
          objects<JustificationToDecide>((await attendanceJustifications(api, direction.schoolId)).items)
        }
      >
        {(waiting, reload) => {
          // Made inside the render function because it needs this list's `reload`. It waits for
          // the sheet to close before touching the list.
          const open = async (item: JustificationToDecide) => {
            const decided = await navigator.sheet<Decided[]>(<JustificatifSheet app={app} item={item} />);
            // Without a returned value no reload is asked for here. Otherwise the decisions are
            // folded in one after the other: with four waiting, a refusal leaves three, while a
            // complement keeps its row and changes its status and reason. Removing one that is
            // already gone changes nothing, so a fresher list does no harm. This also keeps the
            // list right when reading it again fails.
            if (decided) void reload((now) => decided.reduce(withDecision, now));
          };
          return (
            <DScroll>
              <Summary data-testid="jus-summary">{`${waiting.length} à examiner`}</Summary>
              {waiting.length === 0 && (
                <MInfo kind="info" data-testid="jus-none">
                  Aucun justificatif à examiner.
                </MInfo>
              )}
              {waiting.length > 0 && (
                <DList>
                  {waiting.map((item) => (
                    <DRow
                      key={ds(item.id)}
                      data-testid={`jus-${ds(item.id)}`}
                      icon={Description}
                      title={listedName(item)}
                      text={joined(
                        ds(item.ref),
                        ds(item.categoryLabel),
                        periodOf(item),
                        counted(count(item.absences), 'absence'),
                        item.status === 'COMPLEMENT_DEMANDE' && 'complément demandé',
                      )}
                      onTap={() => void open(item)}
                    />
                  ))}
                </DList>
              )}
              <MInfo kind="info">La pièce jointe se consulte sur ordinateur.</MInfo>
            </DScroll>
          );
        }}
      </Online>
    </DPage>
  );
}

const Summary = styled('p')({ margin: 0, color: PK.ink, fontWeight: 700 });
