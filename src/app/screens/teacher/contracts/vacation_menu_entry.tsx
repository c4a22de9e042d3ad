/*
 * Draws a row that opens the contracts page, and nothing at all while loading, after a failure or
 * without a contract. `readContracts` goes from the teaching to the school and from there to the
 * contracts, and ends with null as soon as there is nothing to show. What it finds decides both
 * the school to open and whether the row urges the teacher to sign.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Description from '@mui/icons-material/DescriptionOutlined';
import { staffSchool } from '../../../../core/rules/staff_school';
import type { ServerVerbs } from '../../../../core/server/api';
import { myTeaching } from '../../../../core/server/endpoints/teacher';
import { vacationMine } from '../../../../core/server/endpoints/vacation_contracts';
import { count, list } from '../../../../core/server/readers';
import { useDestinations } from '../../../destinations';
import { usePageLoad } from '../../../exchange/use_page_load';
import { Panel } from '../../../kit/cards';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { useNavigator } from '../../../navigation/navigator';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';

/** Leads to the contracts of a teacher who has some; nobody else sees it, nor learns that they could not be read. */
export function VacationMenuEntry({ app }: { app: AppState }) {
  const navigator = useNavigator();
  // The page to open is taken from here instead of being imported; the test hands it to
  // `showScreen` for this reason.
  const pages = useDestinations();
  const university = app.teacherEdition === 'ACADEMY';
  // The hook has to run in either edition, so the university case is decided inside: it loads null
  // and asks the server nothing.
  const { loading } = usePageLoad(app, async (api) => (university ? null : readContracts(api)));
  if (loading.state !== 'shown' || !loading.data) return null;
  const { schoolId, toSign } = loading.data;
  const open = () => void navigator.push(<pages.VacationContractsPage app={app} schoolId={schoolId} />);
  return (
    <Panel>
      <ListRow
        data-testid="tmenu-contrat-vacation"
        start={<Description sx={{ color: PK.iconInk }} />}
        title="Mon contrat de vacation"
        text={
          toSign ? 'À signer : lisez-le puis donnez votre accord' : 'Matières, heures, taux et document signé'
        }
        end={toSign ? <Tag label="À signer" kind="danger" /> : <ChevronRight />}
        onClick={open}
      />
    </Panel>
  );
}

/** Null for who has none. */
async function readContracts(api: ServerVerbs) {
  // Teaching that can't be read counts as null and `staffSchool` still gets its turn. A failure in
  // a later request isn't caught: it fails the load, which hides the entry as well.
  const schoolId = await staffSchool(api, await myTeaching(api).catch(() => null));
  if (!schoolId) return null;
  const { items, toSign } = await vacationMine(api, schoolId);
  // The number is reduced to a flag: 0 leaves the ordinary text, 1 and 3 both ask for a signature.
  return list(items).length > 0 ? { schoolId, toSign: count(toSign) >= 1 } : null;
}
