/*
 * Draws the controls above the lessons: a search, a subject, and the choice between list and
 * calendar. It keeps no state of its own: each control shows its value from `view` and reports
 * through `onView` only the field it changed.
 */
import CalendarMonth from '@mui/icons-material/CalendarMonthOutlined';
import ViewList from '@mui/icons-material/ViewListOutlined';
import { styled } from '@mui/material/styles';
import { ChoiceField } from '../../kit/fields/choice_field';
import { SearchField } from '../../kit/fields/search_field';
import { Segments } from '../../kit/segments';
import type { HomeworkView } from './homework_content';

interface LessonFiltersProps {
  subjects: readonly string[];
  view: HomeworkView;
  /**
   * Receives a part of the view, to be merged into the rest: taken for the whole, it would lose
   * the other choices.
   */
  onView: (changed: Partial<HomeworkView>) => void;
}

/**
 * The empty subject stands for all of them and comes first. The names serve as both value and
 * label.
 */
export function LessonFilters({ subjects, view, onView }: LessonFiltersProps) {
  return (
    <Row>
      <SearchField
        data-testid="hw-search"
        hint="Rechercher un devoir, une matière…"
        value={view.query}
        onChange={(query) => onView({ query })}
      />
      <ChoiceField
        label="Matière"
        options={[['', 'Toutes les matières'], ...subjects.map((name) => [name, name] as const)]}
        value={view.subject}
        onChange={(subject) => onView({ subject })}
      />
      <Segments
        name="Affichage"
        items={[
          { value: false, label: 'Liste', icon: ViewList },
          { value: true, label: 'Calendrier', icon: CalendarMonth },
        ]}
        selected={view.calendar}
        onSelect={(calendar) => onView({ calendar })}
      />
    </Row>
  );
}

/**
 * Full width on a phone. From 600px the widths go by position, so adding or moving a control means
 * changing these numbers too. The three need 300 + 220 + 260 and two gaps of 10, that is 800px;
 * with less room the last one wraps.
 */
const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  '& > *': { width: '100%' },
  '@media (min-width: 600px)': {
    '& > :nth-of-type(1)': { width: 300 },
    '& > :nth-of-type(2)': { width: 220 },
    '& > :nth-of-type(3)': { width: 260 },
  },
});
