/*
 * Loads the registrations that wait in the open school year and hands them to the list, or shows a
 * notice when no year is open. `waitingThisYear` gives the list or null, `Online` passes it on,
 * and the render function chooses between the two. The same content serves as a page of its own
 * and as a tab of the home.
 */
import type { DirectionSpace } from '../../../../core/rules/direction';
import { openYear } from '../../../../core/rules/school_years';
import type { ServerVerbs } from '../../../../core/server/api';
import { pedRegistrationsToValidate } from '../../../../core/server/endpoints/ped_registrations';
import { schoolYears } from '../../../../core/server/endpoints/teacher';
import { withRights } from '../../../exchange/by_right';
import { Online } from '../../../exchange/load_frame';
import { Kick } from '../../../kit/headings';
import { MInfo } from '../../../kit/notices';
import { DPage, DScroll, DTitle } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { RegistrationList } from './registration_list';

interface UeValidationPageProps {
  app: AppState;
  direction: DirectionSpace;
  /** A tab of the home, rather than a page of its own. */
  embedded?: boolean;
}

/** The teaching units that students chose for this year, until somebody has validated them. */
export function UeValidationPage({ app, direction, embedded = false }: UeValidationPageProps) {
  const { schoolId } = direction;
  const content = (
    <Online
      app={app}
      title="Inscriptions aux UE"
      load={(api) => withRights(api, app.rights, waitingThisYear(api, schoolId))}
    >
      {(registrations, reload) =>
        registrations ? (
          <RegistrationList app={app} registrations={registrations} reload={reload}>
            {embedded && (
              <header>
                <Kick>Scolarité</Kick>
                <DTitle>Inscriptions aux UE à valider</DTitle>
              </header>
            )}
          </RegistrationList>
        ) : (
          <DScroll>
            <MInfo kind="info">Aucune année universitaire ouverte.</MInfo>
          </DScroll>
        )
      }
    </Online>
  );
  // `DPage` takes the title here, which is why the list gets a header of its own only when
  // embedded.
  return embedded ? content : <DPage title="Inscriptions aux UE à valider">{content}</DPage>;
}

/**
 * The two reads can't run side by side, as the second needs the year found by the first. Null
 * means that no year is open, which differs from a year with nothing to validate; a failed read
 * rejects and never becomes null.
 */
async function waitingThisYear(api: ServerVerbs, schoolId: string) {
  const year = openYear(await schoolYears(api, schoolId));
  return year === null ? null : pedRegistrationsToValidate(api, schoolId, year);
}
