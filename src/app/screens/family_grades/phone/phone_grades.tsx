/*
 * Stacks the phone page of one child: the choice of child when there are several, the report card
 * documents, the periods of the summary, then the grades. The summary is looked up once and serves
 * two blocks, telling the first whether a report card is out and filling the second. Choices are
 * passed up through `onView`; none is kept here.
 */
import { styled } from '@mui/material/styles';
import { useDeferredValue } from 'react';
import { Scroll } from '../../../kit/layout';
import { ChildSelector } from '../../../shared/children/child_selector';
import { hasPublished, summaryOf } from '../family_grades';
import { ReportCardsPanel } from '../report_cards_panel';
import type { LayoutProps } from '../view';
import { GradesOfPeriod } from './grades_of_period';
import { ReportCards } from './report_cards';

/** The report cards of a child, then its grades of one period. */
export function PhoneGrades({ app, family, child, view, onView, onHelp }: LayoutProps) {
  // With neither a summary nor a problem, as for a newcomer, the panel of periods is left out;
  // with a problem it stays, to say so.
  const known = summaryOf(family, child);
  return (
    <Scroll>
      {family.children.length > 1 && (
        <Kids>
          <ChildSelector
            kids={family.children}
            selected={child.studentId}
            onSelect={(studentId) => onView({ child: studentId })}
          />
        </Kids>
      )}
      <ReportCards app={app} family={family} child={child} published={hasPublished(known.summary)} />
      {(known.summary || known.problem) && <ReportCardsPanel {...known} app={app} />}
      <GradesOfPeriod
        // Below the screen's edge: it follows another child once the rest is painted.
        child={useDeferredValue(child)}
        withoutRight={family.withoutRight}
        periods={view.periods}
        folded={view.folded}
        onView={onView}
        onHelp={onHelp}
      />
    </Scroll>
  );
}

const Kids = styled('div')({ marginBottom: 12 });
