/*
 * Loads the careers data once and shows it under two tabs, the feed of offers or the student's own
 * applications. The chosen tab and group live here, above both lists, while the lists get their
 * data from the one shared read. Pages opened from here close with a result, and that result is
 * turned into a function from the old home data to the new, given to reload. In this way a
 * bookmark or a withdrawal is written into the data that both tabs draw from.
 */
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { OfferInList } from '../../../../core/server/endpoints/careers';
import { numberOrNull } from '../../../../core/server/readers';
import { Loaded } from '../../../exchange/load_frame';
import { reloadPart, usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Scroll } from '../../../kit/layout';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { Segments } from '../../../kit/segments';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameBg } from '../../../shared/game/game_colors';
import type { AppState } from '../../../state/app_state';
import { useShown } from '../../../use_shown';
import { Applications } from '../applications/applications';
import { CvSpace } from '../cv/cv_space';
import { OppDetail } from '../offer/opp_detail';
import { OppPrefs } from '../preferences/opp_prefs';
import { readCareers, withOffer, withWithdrawn } from './careers_home';
import { Feed } from './feed';
import { HomeBar } from './home_bar';

/** What the university proposes to a student, and what became of the student's answers. */
export function OppHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const snack = useSnack();
  const shown = useShown();
  const page = usePage();
  const [tab, setTab] = useState<'offres' | 'candidatures'>('offres');
  // Kept here and not in Feed, because PageBody is keyed by the tab: a change of tab mounts its
  // content anew, and a group held inside would be forgotten.
  const [group, setGroup] = useState('ALL');
  const reads = usePageLoad(app, readCareers);
  const { loading, reload } = reads;
  const known = loading.state === 'shown' ? loading.data : null;
  // The count told by the server goes first, the length of the list stands in where there is none.
  // A told 0 stays 0, since ?? passes over null and undefined only. While nothing is loaded the
  // result is null, and the tab gets undefined.
  const count = known && (numberOrNull(known.answer.applicationsCount) ?? known.applications.length);

  const openOffer = async (offer: OfferInList) => {
    const id = ds(offer.id);
    const kept = await navigator.push<{ saved: boolean }[]>(<OppDetail app={app} id={id} />);
    // The last entry of the closing list wins: [{ saved: true }, { saved: false }] leaves the
    // offer with saved false. If the page closes with nothing, reload is called without a patch;
    // an empty list spreads undefined, which changes nothing.
    await reload(kept && ((home) => withOffer(home, id, (now) => ({ ...now, ...kept.at(-1) }))));
  };
  const openPreferences = async () => {
    const saved = await navigator.push<unknown[]>(<OppPrefs app={app} />);
    // Speaks only if the page closed with at least one entry, and if this screen is still the one
    // shown after the wait.
    if (saved?.length && shown()) snack.show('Préférences enregistrées');
  };
  const offers = tab === 'offres';
  return (
    <PageColumn sx={{ backgroundColor: gameBg }}>
      <Top aria-label="Opportunités">
        {(offers || page.canGoBack) && (
          <HomeBar
            onCv={offers && (() => void navigator.push(<CvSpace app={app} />))}
            onPreferences={offers && (() => void openPreferences())}
          />
        )}
        <Segments
          name="Opportunités"
          selected={tab}
          onSelect={setTab}
          items={[
            { value: 'offres', label: 'Offres pour vous', testId: 'opp-onglet-offres' },
            {
              value: 'candidatures',
              label: 'Mes candidatures',
              count: count ?? undefined,
              testId: 'opp-onglet-candidatures',
            },
          ]}
        />
      </Top>
      <PageBody key={tab}>
        <Loaded title="Opportunités" page={reads}>
          {({ answer, applications }) => (
            <Scroll maxWidth={1000}>
              {offers ? (
                <Feed
                  app={app}
                  answer={answer}
                  reloadOffer={(id) => reloadPart(reload, (home, done) => withOffer(home, id, done))}
                  group={group}
                  onGroup={setGroup}
                  onOffer={(offer) => void openOffer(offer)}
                  onPreferences={() => void openPreferences()}
                />
              ) : (
                <Applications
                  app={app}
                  applications={applications}
                  today={ds(answer.today)}
                  onWithdrawn={(id) => void reload((home) => withWithdrawn(home, id))}
                />
              )}
            </Scroll>
          )}
        </Loaded>
      </PageBody>
    </PageColumn>
  );
}

/**
 * Same width limit as the Scroll below, 1000, so the bar and the list line up. The inset is added
 * to the top padding to clear a notch or status bar.
 */
const Top = styled('section')({
  flex: 'none',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 1000,
  margin: '0 auto',
  padding: 'calc(8px + env(safe-area-inset-top)) 16px 8px',
});
