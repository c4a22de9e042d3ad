/*
 * Lays out a home page in two parts: a loaded one with the sheets that wait, and a fixed one with
 * the profile and settings rows. The fixed rows stand outside `Online`, so a refused or failed
 * reading doesn't take them away. Pages opened from the loaded part and the settings page go
 * through `push`, which reads the list again after they close.
 */
import Computer from '@mui/icons-material/ComputerOutlined';
import Settings from '@mui/icons-material/SettingsOutlined';
import SwitchAccount from '@mui/icons-material/SwitchAccountOutlined';
import { type ReactNode, useRef } from 'react';
import { type GradesToValidate, validationList } from '../../../../core/server/endpoints/teaching_grades';
import { useDestinations } from '../../../destinations';
import { Online } from '../../../exchange/load_frame';
import type { Reload } from '../../../exchange/use_page_load';
import { Panel } from '../../../kit/cards';
import { Scroll } from '../../../kit/layout';
import { AcadInfo } from '../../../kit/notices';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { MTop2 } from '../../../kit/top_bar';
import { useNavigator } from '../../../navigation/navigator';
import { useOpenProfileSheet } from '../../../shared/profiles/use_open_profile_sheet';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { HomeRow } from './home_row';
import { WaitingSheets } from './waiting_sheets';

/** The home of who answers for programmes of a university: the grades to validate. The rest is done on a computer. */
export function AcadResponsableHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const openProfileSheet = useOpenProfileSheet(app);
  const { SettingsScreen } = useDestinations();
  // `Online` puts its reload function here. A ref is needed because the settings row lies outside
  // `Online` and still has to trigger a reading through `push`.
  const list = useRef<Reload<GradesToValidate>>(null);
  const staff = app.academyStaff;
  // The order counts: `navigator.push` settles once the page is closed, and only then does a new
  // reading include what was decided there. With three sheets waiting and one validated on the
  // page, the count comes back as two. The `?.` covers the time when no reload function is
  // attached.
  const push = async (page: ReactNode) => {
    await navigator.push(page);
    await list.current?.();
  };
  // The profile row calls its own opener and not `push`, so no new reading of the list follows
  // from it here.
  return (
    <PageColumn>
      <MTop2 title={`${staff?.schoolName ?? 'Université'} · Responsable de mention`} />
      <PageBody>
        <Scroll maxWidth={760}>
          <Online
            ref={list}
            app={app}
            title="Notes à valider"
            load={(api) => validationList(api, staff?.schoolId ?? '')}
          >
            {(answer) => <WaitingSheets app={app} answer={answer} onOpen={(page) => void push(page)} />}
          </Online>
          {/* Whatever the school answers, who is here can leave. */}
          <Panel>
            {app.profiles.available && (
              <HomeRow
                data-testid="resp-profils"
                icon={SwitchAccount}
                title="Changer de profil"
                text="Autre compte ou autre établissement"
                onTap={openProfileSheet}
              />
            )}
            <HomeRow
              data-testid="resp-parametres"
              icon={Settings}
              title="Paramètres"
              text="Mot de passe, déconnexion"
              onTap={() => void push(<SettingsScreen app={app} />)}
            />
          </Panel>
          <AcadInfo icon={Computer} bg={fillc('#EAF1FF')} fg={fgc('#1D4ED8')}>
            Les maquettes et les inscriptions aux UE se gèrent sur ordinateur. Ici : valider ou renvoyer les
            notes, avec un motif.
          </AcadInfo>
        </Scroll>
      </PageBody>
    </PageColumn>
  );
}
