/*
 * Shows the lesson of a mission and, when the mission has one, an optional question with a text
 * field. The text lives in local state that starts from `kept`; each change goes to the state and
 * to `onWritten`, so that leaving midway loses little. Both buttons end the part through
 * `onLearnt`, one with the current text and the other with an empty string, which stands for
 * keeping nothing.
 */
import Check from '@mui/icons-material/Check';
import EditNote from '@mui/icons-material/EditNote';
import Lightbulb from '@mui/icons-material/LightbulbOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { LifeCard, LifeNote, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fillc, tonec } from '../../../theme/palette';
import { IconLine } from '../icon_line';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import type { Mission } from '../mission/mission';
import { SupportBanner } from '../support_banner';
import { CardTitle, RunHead } from './run_pieces';

interface LessonViewProps {
  app: AppState;
  mission: Mission;
  /**
   * While true, the left button gets `false` in place of its handler and the right one is told to
   * show itself busy, so the part is not ended twice.
   */
  busy: boolean;
  /** What the student wrote in this play before. */
  kept: string;
  /** As it is written, which may be left at any time. Fails where the disk does. */
  onWritten: (reflection: string) => Promise<void>;
  /** With what the student wrote; nothing when it is not to be kept. */
  onLearnt: (reflection: string) => void;
}

/** What can be learnt of a mission, and a question for the student alone. */
export function LessonView({ app, mission, busy, kept, onWritten, onLearnt }: LessonViewProps) {
  const { title, lesson, question, reminder } = mission;
  // `kept` is read on the first render only. A later change of that prop does not replace what is
  // being typed.
  const [reflection, setReflection] = useState(kept);
  const write = (written: string) => {
    // The state changes before the write is started and does not wait for it, so a slow disk
    // cannot hold up the field.
    setReflection(written);
    // A failure is said with the button, which keeps it once more.
    onWritten(written).catch(() => {});
  };
  return (
    <>
      <RunHead part={2} title={title} subtitle="Retour et réflexion" />
      <LifeList data-testid="vie-retour-ecran">
        <LifeCard>
          <CardTitle icon={Lightbulb} color={tonec('#C0622B')} bg={fillc('#FDEEE2')}>
            {lesson.title}
          </CardTitle>
          {lesson.text}
          {lesson.points.map((point) => (
            <IconLine key={point} icon={Check}>
              {point}
            </IconLine>
          ))}
        </LifeCard>
        {question !== null && (
          <>
            <LifeCard>
              <CardTitle icon={EditNote} color={lifeAccent} bg={fillc('#ECEBFB')}>
                Une question pour vous
              </CardTitle>
              <small style={{ color: lifeMuted }}>Facultative · reste sur ce téléphone</small>
              <p style={{ margin: '8px 0 10px', fontWeight: 800 }}>{question}</p>
              <TextField
                fullWidth
                multiline
                minRows={3}
                maxRows={6}
                placeholder="Écrivez si vous le souhaitez…"
                value={reflection}
                onChange={({ target }) => write(target.value)}
                slotProps={{ htmlInput: { 'aria-label': question, 'data-testid': 'vie-reflexion' } }}
              />
            </LifeCard>
            <LifeNote icon={Lock} bold>
              Jamais envoyé à l’université
            </LifeNote>
          </>
        )}
        <SupportBanner app={app} text={reminder} />
      </LifeList>
      <LifeButtons
        left={{
          label: 'Ne pas répondre',
          onTap: !busy && (() => onLearnt('')),
          testId: 'vie-ne-pas-repondre',
        }}
        right={{
          busy,
          label: 'Continuer',
          // Hands over the text exactly as typed; trimming happens in `keepReflection` of
          // `useRun`. When the mission has no question there is no field, so this is still the
          // initial `kept`.
          onTap: () => onLearnt(reflection),
          testId: 'vie-continuer-retour',
        }}
      />
    </>
  );
}
