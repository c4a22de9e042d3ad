/*
 * Shows what pages are built from: a complete example page in a small window and in a tablet
 * frame, then headings, cards, tags, rows and column layouts. The example page is rendered inside
 * navigators of its own, while a button opens it through the root navigator instead. The same
 * sample application serves all of these copies and answers their reads with two loans, so they
 * start from the same content. The remaining pieces are static and their taps do nothing.
 */
import EventAvailable from '@mui/icons-material/EventAvailable';
import MenuBook from '@mui/icons-material/MenuBook';
import Person from '@mui/icons-material/Person';
import Restaurant from '@mui/icons-material/Restaurant';
import { styled } from '@mui/material/styles';
import { MBtn, SeeAll } from '../kit/buttons';
import { Card2, Panel, TapCard } from '../kit/cards';
import { Kick, PageHead, Section } from '../kit/headings';
import { IconTile } from '../kit/icon_tile';
import { CenteredList, Cols, TwoCols } from '../kit/layout';
import { FactRow, ListRow } from '../kit/list_row';
import { LongList } from '../kit/long_list';
import { Check, Pill, Tag } from '../kit/marks';
import { TabletEmbed } from '../kit/tablet_embed';
import { MTop2 } from '../kit/top_bar';
import { Navigator, useRootNavigator } from '../navigation/navigator';
import { academyTone } from '../shared/academy_tone';
import { PK } from '../theme/palette';
import { ExamplePage } from './example_page';
import { sampleApp } from './sample_app';

const nothing = () => {};
/**
 * Both loans are returned whatever path is read. The first is flagged late and the second leaves
 * the flag out, so a page can show the two cases side by side.
 */
const app = sampleApp({
  answer: async () => [
    { id: '1', title: 'Le Petit Prince', dueOn: '2025-03-14', late: true },
    { id: '2', title: 'Les Misérables, tome 1', dueOn: '2025-04-02' },
  ],
});

/**
 * Must be rendered under a navigator, which the showroom provides around all its samples.
 */
export function PageSamples() {
  // Taken here, outside the two navigators drawn below, so the button opens the example page
  // beyond the small frames. The promise given by push is discarded with void because nothing
  // waits for the page to close.
  const navigator = useRootNavigator();
  // Each framed example has its own Navigator, which keeps its page stack apart from that of the
  // other frame and of the showroom. Among the pills, the empty status is the case where the roll
  // has not been called. The tags show three ways to get a colour: a named kind, an explicit tone
  // from academyTone, or neither. The long list uses each day as the key of its row, so its items
  // must be distinct.
  return (
    <>
      <Window>
        <Navigator>
          <ExamplePage app={app} />
        </Navigator>
      </Window>
      <MBtn
        label="Ouvrir cette page"
        secondary
        onTap={() => void navigator.push(<ExamplePage app={app} />)}
      />
      <Window sx={{ height: 260 }}>
        <TabletEmbed>
          <Navigator>
            <ExamplePage app={app} />
          </Navigator>
        </TabletEmbed>
      </Window>
      <MTop2 title="Choisir mon mot de passe" subtitle="Collège Les Palmiers" onBack={nothing} />
      <PageHead
        icon={EventAvailable}
        title="Présences"
        subtitle="Les absences et les retards de la semaine"
        trailing={<MBtn label="Justifier une absence" onTap={nothing} />}
      />
      <TwoCols
        main={
          <>
            <Panel>
              <Section icon={Person} title="Aïcha" trailing={<Tag label="6e A" kind="info" />} />
              <Section icon={Person} title="Appréciations" trailing={<Tag label="Complément demandé" />} />
              <Row>
                <Pill status="PRESENT" label="Présente" />
                <Pill status="EN_RETARD" label="En retard" />
                <Pill status="ABSENT" label="Absente" />
                <Pill status="ABSENCE_JUSTIFIEE" label="Absence justifiée" />
                <Pill status="" label="Appel à faire" />
              </Row>
            </Panel>
            <Row>
              <Tag label="Payé" kind="success" />
              <Tag label="Bientôt dû" kind="warning" />
              <Tag label="En retard" kind="danger" />
              <Tag label="Brouillon" />
              <Tag label="Publié" tone={academyTone('PUBLIE')} />
              <Check checked />
              <Check checked={false} />
              <Check checked={false} strong />
            </Row>
          </>
        }
        side={
          <>
            <Card2 icon={MenuBook} title="Devoirs" trailing={<SeeAll onTap={nothing} />}>
              <Kick>Pour demain</Kick>
              Exercices 4 et 5, page 62
            </Card2>
            <TapCard onClick={nothing}>
              <IconTile icon={EventAvailable} color="#7C3AED" size={40} />
              Une carte que l’on touche
            </TapCard>
            <Panel>
              <FactRow title="Leçon 4" text="Les fractions" end={<Tag label="Validé" kind="success" />} />
              <FactRow title="Leçon 5" text="Les proportions" />
            </Panel>
            <Card2 icon={MenuBook} plainIcon color="#059669" title="Cantine">
              <ListRow
                start={<IconTile icon={Restaurant} color="#059669" size={40} />}
                title="Menu de la semaine"
                text="Poisson braisé jeudi"
                end={<time>Hier</time>}
                onClick={nothing}
              />
            </Card2>
          </>
        }
      />
      <Cols
        left={<Panel>À gauche sur une tablette, dessus sur un téléphone</Panel>}
        right={<Panel>À droite, ou dessous</Panel>}
      />
      <CenteredList maxWidth={420}>
        <LongList items={['Lundi', 'Mardi', 'Mercredi']}>
          {(day) => <FactRow key={day} title={day} />}
        </LongList>
      </CenteredList>
    </>
  );
}

/**
 * The fixed height gives a full page a bounded box inside the scrolling showroom, and what exceeds
 * it is clipped. The tablet sample overrides the 480 with 260 through sx.
 */
const Window = styled('div')({
  overflow: 'hidden',
  height: 480,
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
});

/**
 * Wraps onto further lines, so the long series of pills and tags stays within a narrow column.
 */
const Row = styled('div')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 10 });
