/*
 * Shows the form controls working on local state: choosing a city, searching, ordering, marking a
 * roll, and filling in a request that can be sent. Each control receives its value and its setter
 * from the component that renders it, so nothing outlives that component. The marks are shared by
 * the roll list and the counts above it. The request form keeps its own state apart, and a
 * simulated sending governs both its fields and its send button.
 */
import AccessTime from '@mui/icons-material/AccessTimeOutlined';
import PriorityHigh from '@mui/icons-material/PriorityHighOutlined';
import Send from '@mui/icons-material/Send';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { ActionBar } from '../kit/action_bar';
import { MBtn } from '../kit/buttons';
import { DayButton } from '../kit/calendar/day_button';
import { TimeButton } from '../kit/calendar/time_button';
import { ChoiceChip, ChoiceChips } from '../kit/choice_chip';
import { ChoiceField } from '../kit/fields/choice_field';
import { Fields } from '../kit/fields/fields';
import { LongText } from '../kit/fields/long_text';
import { SearchField } from '../kit/fields/search_field';
import { SwitchRow } from '../kit/fields/switch_row';
import { SectionTitle } from '../kit/headings';
import { Segments } from '../kit/segments';
import { useAction } from '../kit/use_action';
import { MarkCounts } from '../shared/roll_call/mark_counts';
import { marked, startingMarks } from '../shared/roll_call/marks';
import { RollList } from '../shared/roll_call/roll_list';
import { PK } from '../theme/palette';

/**
 * Pairs of a code and its label. The const assertion keeps the codes as literal types, from which
 * the form below derives what a subject may be.
 */
const SUBJECTS = [
  ['MATHS', 'Mathématiques'],
  ['FRANCAIS', 'Français'],
] as const;

/**
 * Spread into the day button as its min and max, both written as year-month-day, like the day that
 * the form holds.
 */
const MARCH = { min: '2025-03-01', max: '2025-03-31' };

/**
 * The ids must match those given to startingMarks below, since marks are set and changed by
 * student id.
 */
const CALLED = [
  { id: '1', lastName: 'KOUASSI', firstNames: 'Yao' },
  { id: '2', lastName: 'TRAORÉ', firstNames: 'Awa' },
];

/** What a form is made of: to choose, to write, to search, and to send. */
export function FormSamples() {
  const [inCity, setInCity] = useState('Abidjan');
  // The search text and the order feed only their own controls; no list here is filtered or sorted
  // by them.
  const [searched, setSearched] = useState('');
  const [urgentFirst, setUrgentFirst] = useState(false);
  // Built in an initialiser function, so the starting marks are computed on the first render only.
  // Student 2 begins as EN_RETARD. Marking someone in the list replaces this value, and the counts
  // follow because they read the same state.
  const [marks, setMarks] = useState(() => marked(startingMarks(['1', '2'], null), '2', 'EN_RETARD'));
  return (
    <>
      <SearchField hint="Rechercher une annonce…" value={searched} onChange={setSearched} />
      <Segments
        name="Ordre"
        selected={urgentFirst}
        onSelect={setUrgentFirst}
        items={[
          { value: false, label: 'Plus récentes', icon: AccessTime },
          { value: true, label: 'Plus urgentes', icon: PriorityHigh, count: 2 },
        ]}
      />
      <ChoiceChips>
        {['Abidjan', 'Bouaké'].map((city) => (
          <ChoiceChip key={city} label={city} chosen={city === inCity} onTap={() => setInCity(city)} />
        ))}
      </ChoiceChips>
      <MarkCounts marks={marks} />
      <RollList
        students={CALLED}
        marks={marks}
        noteOf={({ id }) => (id === '1' ? 'justificatif déposé' : '')}
        onMark={(studentId, status) => setMarks(marked(marks, studentId, status))}
        testId="called"
      />
      <SectionTitle>Une demande</SectionTitle>
      <SampleForm />
    </>
  );
}

/** A form that takes three seconds to leave. */
function SampleForm() {
  // The type resolves to 'MATHS' | 'FRANCAIS', the first element of each pair in SUBJECTS, so
  // adding a pair widens it without a change here.
  const [subject, setSubject] = useState<(typeof SUBJECTS)[number][0]>('MATHS');
  const [day, setDay] = useState('2025-03-12');
  const [time, setTime] = useState('08:00');
  const [warned, setWarned] = useState(true);
  const [text, setText] = useState('');
  const sending = useAction();
  // The promise resolves after 3000 ms and never rejects, so this form only goes through a sending
  // that succeeds.
  const send = () => sending.run(() => new Promise((sent) => setTimeout(sent, 3000)));
  // While sending is busy, the send button receives false instead of a handler, so a second tap
  // has nothing to start. The fields are told of the same busy state.
  return (
    <Window>
      <Fields sending={sending.busy}>
        <ChoiceField label="Matière" options={SUBJECTS} value={subject} onChange={setSubject} />
        <DayButton label="Du" title="Absent(e) à partir du" {...MARCH} value={day} onChange={setDay} />
        <TimeButton label="À" title="Heure d’arrivée" value={time} onChange={setTime} />
        <SwitchRow
          title="M’avertir"
          subtitle="Quand l’établissement a répondu"
          on={warned}
          onChange={setWarned}
        />
        <LongText label="Message" rows={[2, 4]} value={text} onChange={setText} />
      </Fields>
      <ActionBar>
        <MBtn secondary label="Enregistrer le brouillon" onTap={() => {}} />
        <MBtn label="Envoyer" icon={Send} onTap={!sending.busy && send} />
      </ActionBar>
    </Window>
  );
}

/**
 * The padding applies only to a fieldset that is a direct child, so wrapping the fields in another
 * element would lose it. The hidden overflow clips the content to the rounded corners.
 */
const Window = styled('div')({
  overflow: 'hidden',
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
  '& > fieldset': { padding: 16 },
});
