/*
 * Puts together the home of a head: a header, a row of tabs and the page of the chosen one.
 * DirectionHome fixes the space for as long as it is mounted, and Tabs holds the chosen tab and
 * hands the same app and space to each page. The edition of the space decides which tabs there are
 * and which page stands under work.
 */
import { styled } from '@mui/material/styles';
import { type ReactNode, useState } from 'react';
import type { DirectionSpace } from '../../../core/rules/direction';
import { useDestinations } from '../../destinations';
import { PageBody } from '../../kit/page_frame';
import { TabFrame } from '../../shared/tab_frame';
import type { AppState } from '../../state/app_state';
import { AbsencesPage } from './absences/absences_page';
import { DirectionHeader } from './frame/direction_header';
import { DirectionMore } from './frame/direction_more';
import { directionTabs, TAB } from './frame/tabs';
import { usePlaces } from './frame/use_places';
import { DirectionAccueil } from './home/direction_accueil';
import { DirectionPeople } from './people/direction_people';

/** The home of who heads an establishment. It keeps nothing on the device: a tab that is left goes, and reads again. */
export function DirectionHome({ app }: { app: AppState }) {
  // The space may be taken away while its home goes off the screen.
  const [direction] = useState(app.direction);
  // Renders nothing if there was no space when the home was first shown.
  return direction && <Tabs app={app} direction={direction} />;
}

function Tabs({ app, direction }: { app: AppState; direction: DirectionSpace }) {
  const places = usePlaces(app, direction);
  const { UeValidationPage } = useDestinations();
  const [tab, setTab] = useState<number>(TAB.accueil);
  const given = { app, direction };
  // The elements are all made here, but only the one picked out below is mounted, so the other
  // pages load nothing. Messages has no entry, as it is not a page of this home.
  const pages: Record<number, ReactNode> = {
    [TAB.accueil]: <DirectionAccueil {...given} />,
    [TAB.people]: <DirectionPeople {...given} />,
    [TAB.work]:
      direction.edition === 'ACADEMY' ? (
        <UeValidationPage {...given} embedded />
      ) : (
        <AbsencesPage {...given} embedded />
      ),
    [TAB.plus]: <DirectionMore {...given} />,
  };
  // Messages opens elsewhere and leaves the tab as it was; selecting it here would find no page
  // and show an empty middle.
  const select = (chosen: number) => {
    if (chosen === TAB.messages) places.messages();
    else setTab(chosen);
  };
  // The key makes a new body for each tab, so nothing of the one that was left, its scroll place
  // included, carries over to the next.
  return (
    <TabFrame space="direction" tabs={directionTabs(direction.edition)} selected={tab} onSelect={select}>
      <DirectionHeader {...given} />
      <PageBody key={tab}>
        <Middle>{pages[tab]}</Middle>
      </PageBody>
    </TabFrame>
  );
}

/**
 * Up to 760 wide on small screens and 1100 from 700px on. The width is also set as --page-width,
 * so the two values must change together.
 */
const Middle = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: '1 0 auto',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 760,
  margin: '0 auto',
  '@media (min-width: 700px)': { maxWidth: 1100, '--page-width': '1100px' },
});
