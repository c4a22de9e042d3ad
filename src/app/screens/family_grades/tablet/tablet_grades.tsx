/*
 * Lays out the grades page of a tablet: a heading, the choice of child and tab and the chosen
 * panel in the main column, with the curve, the report cards and the appreciation at the side. The
 * choices live outside, in `view`; a click only reports the change through `onView`, and the page
 * is drawn again from the new props. The main column follows the chosen child at once, the side
 * column a moment later.
 */
import School from '@mui/icons-material/SchoolOutlined';
import { styled } from '@mui/material/styles';
import { useDeferredValue } from 'react';
import { Card2 } from '../../../kit/cards';
import { PageHead } from '../../../kit/headings';
import { Scroll, TwoCols } from '../../../kit/layout';
import { Tabs2 } from '../../../kit/pill_tabs';
import { ChildSelector } from '../../../shared/children/child_selector';
import { summaryOf } from '../family_grades';
import { ReportCardsPanel } from '../report_cards_panel';
import type { LayoutProps } from '../view';
import { WithheldNotice } from '../withheld_notice';
import { AppreciationCard } from './appreciation_card';
import { AveragesCard } from './averages_card';
import { EvaluationsCard } from './evaluations_card';
import { FiguresRow } from './figures_row';
import { PeriodTable } from './period_table';
import { YearChart } from './year_chart';

/**
 * The position of a label is the value of `view.tab`, which the panels below compare with 0 to 3.
 * Moving a label means moving its panel's number too.
 */
const tabs = ['Notes', 'Bulletins', 'Évaluations', 'Moyennes'];

/** What the school worked out for the last report card, and the grades since. */
export function TabletGrades({ app, family, child, view, onView }: LayoutProps) {
  const { children, withoutRight } = family;
  // For the main column, always of the child now selected, so that tiles and table never mix two
  // children.
  const known = summaryOf(family, child);
  // What stands below follows another child once the rest is painted.
  const below = summaryOf(family, useDeferredValue(child));
  // The child selector is left out for a single child. The notice about withheld grades stands
  // outside the tabs, so it shows under each of them, and draws nothing when no child is
  // concerned. The side cards don't depend on the tab either, which is why the report cards can
  // appear twice on the "Bulletins" tab.
  return (
    <Scroll padding="16px 24px 28px">
      <TwoCols
        sideWidth={380}
        stackBelow={1150}
        main={
          <>
            <PageHead
              icon={School}
              title="Notes et bulletins"
              subtitle="Consultez les notes de vos enfants et téléchargez leurs bulletins lorsqu’ils sont publiés par l’établissement."
            />
            <Card2>
              <Choices>
                {children.length > 1 && (
                  <ChildSelector
                    kids={children}
                    selected={child.studentId}
                    onSelect={(studentId) => onView({ child: studentId })}
                  />
                )}
                <Tabs2
                  filled
                  items={tabs.map((label) => [label, 0])}
                  selected={view.tab}
                  onSelect={(tab) => onView({ tab })}
                />
              </Choices>
            </Card2>
            {view.tab === 0 && <FiguresRow {...known} />}
            {view.tab === 0 && <PeriodTable {...known} child={child} />}
            {view.tab === 1 && <ReportCardsPanel {...known} app={app} />}
            {view.tab === 2 && <EvaluationsCard child={child} />}
            {view.tab === 3 && <AveragesCard {...known} />}
            <WithheldNotice kids={withoutRight} />
          </>
        }
        side={
          <>
            <YearChart {...below} />
            <ReportCardsPanel {...below} app={app} />
            <AppreciationCard {...below} />
          </>
        }
      />
    </Scroll>
  );
}

/**
 * `minmax(0, 1fr)` lets the column become narrower than its contents; a plain `1fr` would let a
 * wide row of tabs stretch the card.
 */
const Choices = styled('div')({ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 12 });
