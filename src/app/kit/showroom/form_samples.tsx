/*
 * Shows the form components at work on sample data, each controlled: its value lives in a
 * `useState` here and changes through the setter passed to it. `FormSamples` holds the search
 * text, the order and one pupil's mark. `SampleForm` keeps its own state, so typing there doesn't
 * draw the samples above it again, and its `sending.busy` goes to both the fields and the send
 * button.
 */
import AccessTime from '@mui/icons-material/AccessTimeOutlined';
import PriorityHigh from '@mui/icons-material/PriorityHighOutlined';
import Send from '@mui/icons-material/Send';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { PK } from '../../theme/palette';
import { calloutTones } from '../../theme/status_colors';
import { ActionBar } from '../action_bar';
import { MBtn } from '../buttons';
import { DayButton } from '../calendar/day_button';
import { TimeButton } from '../calendar/time_button';
import { ChoiceField } from '../fields/choice_field';
import { Fields } from '../fields/fields';
import { LongText } from '../fields/long_text';
import { SearchField } from '../fields/search_field';
import { SwitchRow } from '../fields/switch_row';
import { SectionTitle } from '../headings';
import { InitialsDisc } from '../initials_disc';
import { Segments } from '../segments';
import { useAction } from '../use_action';

/**
 * `as const` keeps the codes as literal types, from which `SampleForm` gets `'MATHS' | 'FRANCAIS'`
 * for its state; without it they would widen to `string`.
 */
const SUBJECTS = [
  ['MATHS', 'Mathématiques'],
  ['FRANCAIS', 'Français'],
] as const;

const MARCH = { min: '2025-03-01', max: '2025-03-31' };

const MARKS = [
  { value: 'PRESENT', label: 'P', name: 'Présent', tone: calloutTones.confirme },
  { value: 'EN_RETARD', label: 'R', name: 'En retard', tone: calloutTones.surveiller },
  { value: 'ABSENT', label: 'A', name: 'Absent', tone: calloutTones.alerte },
];

/** What a form is made of: to choose, to write, to search, and to send. */
export function FormSamples() {
  const [searched, setSearched] = useState('');
  // A boolean can be a choice: `Segments` compares with `===` and keys its buttons "false" and
  // "true". The item without a `count` falls back to 0 and shows no number, the other shows 2.
  const [urgentFirst, setUrgentFirst] = useState(false);
  // Starts on a value found in `MARKS`: in a compact `Segments` the chosen button alone has
  // `tabIndex` 0, so with none chosen Tab would reach no button.
  const [mark, setMark] = useState('EN_RETARD');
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
      <Pupil>
        <InitialsDisc initials="KY" size={36} />
        <b>KOUASSI Yao</b>
        <Segments compact name="Appel de KOUASSI Yao" items={MARKS} selected={mark} onSelect={setMark} />
      </Pupil>
      <SectionTitle>Une demande</SectionTitle>
      <SampleForm />
    </>
  );
}

/** A form that takes three seconds to leave. */
function SampleForm() {
  const [subject, setSubject] = useState<(typeof SUBJECTS)[number][0]>('MATHS');
  const [day, setDay] = useState('2025-03-12');
  const [time, setTime] = useState('08:00');
  const [warned, setWarned] = useState(true);
  const [text, setText] = useState('');
  const sending = useAction();
  // The promise resolves after 3000 ms and contacts no server. While `sending.busy` is true, the
  // send button gets `false` in place of this handler.
  const send = () => sending.run(() => new Promise((sent) => setTimeout(sent, 3000)));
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

const Pupil = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 10,
  '& > b': { flex: 1, color: PK.ink },
});

/**
 * The padding goes to a direct `fieldset` child and not to the frame, so that what stands beside
 * it can reach the border. The hidden overflow cuts square corners to the radius of 16.
 */
const Window = styled('div')({
  overflow: 'hidden',
  border: `1px solid ${PK.borderStrong}`,
  borderRadius: 16,
  '& > fieldset': { padding: 16 },
});
