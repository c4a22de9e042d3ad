import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  type Application,
  carrApplications,
  carrOffers,
  type OfferInList,
} from '../../../../core/server/endpoints/careers';
import { numberOrNull, objects } from '../../../../core/server/readers';
import { Loaded } from '../../../exchange/load_frame';
import { together } from '../../../exchange/together';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { Scroll } from '../../../kit/layout';
import { PageBody, PageColumn } from '../../../kit/page_frame';
import { Segments } from '../../../kit/segments';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator, usePage } from '../../../navigation/navigator';
import { gameBg } from '../../../shared/game/game_colors';
import type { AppState } from '../../../state/app_state';
import { Applications } from '../applications/applications';
import { Bookmarks } from '../bookmarks';
import { CvSpace } from '../cv/cv_space';
import { OppDetail } from '../offer/opp_detail';
import { OppPrefs } from '../preferences/opp_prefs';
import { Feed } from './feed';
import { HomeBar } from './home_bar';

/** Both lists at once, and when they were asked for: bookmarks may have changed since. */
async function load(api: ServerVerbs) {
  const askedAt = Date.now();
  const [answer, applications] = await together(carrOffers(api), carrApplications(api));
  return { answer, applications, askedAt };
}

/** What the university proposes to a student, and what became of the student's answers. */
export function OppHome({ app }: { app: AppState }) {
  const navigator = useNavigator();
  const snack = useSnack();
  const page = usePage();
  const [bookmarks] = useState(() => new Bookmarks());
  const [tab, setTab] = useState<'offres' | 'candidatures'>('offres');
  const [group, setGroup] = useState('ALL');
  const reads = usePageLoad(app, load);
  const { loading, reload } = reads;
  const known = loading.state === 'shown' ? loading.data : null;
  const count = known && (numberOrNull(known.answer.applicationsCount) ?? known.applications.length);

  const openOffer = async (offer: OfferInList) => {
    await navigator.push(<OppDetail app={app} id={ds(offer.id)} bookmarks={bookmarks} />);
    await reload();
  };
  const openPreferences = async () => {
    const saved = await navigator.push<unknown[]>(<OppPrefs app={app} />);
    if (saved?.length) snack.show('Préférences enregistrées');
    if (saved) await reload();
  };
  const offers = tab === 'offres';
  return (
    <PageColumn sx={{ backgroundColor: gameBg }}>
      <Top>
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
          {({ answer, applications, askedAt }) => (
            <Scroll maxWidth={1000}>
              {offers ? (
                <Feed
                  app={app}
                  answer={answer}
                  askedAt={askedAt}
                  bookmarks={bookmarks}
                  group={group}
                  onGroup={setGroup}
                  onOffer={(offer) => void openOffer(offer)}
                  onPreferences={() => void openPreferences()}
                />
              ) : (
                <Applications
                  app={app}
                  applications={objects<Application>(applications)}
                  today={ds(answer.today)}
                  onWithdrawn={() => void reload()}
                />
              )}
            </Scroll>
          )}
        </Loaded>
      </PageBody>
    </PageColumn>
  );
}

const Top = styled('div')({
  flex: 'none',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 1000,
  margin: '0 auto',
  padding: 'calc(8px + env(safe-area-inset-top)) 16px 8px',
});
