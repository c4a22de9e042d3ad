/*
 * Shows one decision of a mission and reports each tap to the parent. The step and the chosen code
 * live in the run that is passed in, so a picked option looks selected only once the parent hands
 * back a run with that code. Going on to the consequences needs a choice, while skipping only
 * needs that nothing is being sent.
 */
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import { styled } from '@mui/material/styles';
import { LifeCard, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc } from '../../../theme/palette';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import type { Mission } from '../mission/mission';
import { RealLife } from '../real_life';
import { SupportBanner } from '../support_banner';
import type { Run } from './run';
import { Option, QuitButton, RunHead } from './run_pieces';

interface ChooseViewProps {
  app: AppState;
  mission: Mission;
  run: Run;
  busy: boolean;
  /**
   * Receives the code of the choice, not its place in the list.
   */
  onPick: (choice: string) => void;
  onSkip: () => void;
  /** Shows what the reaction may lead to. */
  onWeigh: () => void;
}

/** One decision of a mission: what happens, and the reactions to choose from. */
export function ChooseView({ app, mission, run, busy, onPick, onSkip, onWeigh }: ChooseViewProps) {
  const { title, theme, minutes, steps, banner, realLife } = mission;
  // The step has to be an index within steps; one past the end would throw at this destructuring.
  const { situation, question, note, choices } = steps[run.step]!;
  // A mission with a single decision names its theme instead of counting. With three decisions,
  // step 1 reads "Décision 2 sur 3", as steps count from zero.
  const place = steps.length === 1 ? theme : `Décision ${run.step + 1} sur ${steps.length}`;
  return (
    <>
      <RunHead
        part={1}
        title={title}
        subtitle={`${place} · ${minutes} min`}
        trailing={<QuitButton testId="vie-quitter" />}
      />
      <LifeList data-testid="vie-decision">
        {banner !== null && <SupportBanner app={app} text={banner} />}
        <Situation text={situation} />
        <div>
          <Question>{question}</Question>
          <Note>{note}</Note>
        </div>
        {choices.map(({ code, text }, index) => (
          <Option
            key={code}
            place={index}
            text={text}
            selected={code === run.choice}
            onTap={() => onPick(code)}
            data-testid={`vie-choix-${index}`}
          />
        ))}
        {run.step === 0 && <RealLife text={realLife} />}
      </LifeList>
      <LifeButtons
        left={{ label: 'Passer', onTap: !busy && onSkip, testId: 'vie-passer' }}
        right={{
          busy,
          label: 'Conséquences',
          onTap: run.choice !== null && onWeigh,
          testId: 'vie-consequences',
        }}
      />
    </>
  );
}

/** What somebody says stands apart from what happens. */
function Situation({ text }: { text: string }) {
  // The trimmed copy serves the two tests below; what is drawn is the text as it came.
  const told = text.trim();
  if (told === '') return null;
  // Only a guillemet at the very start makes a quotation. A text that quotes somebody further on
  // stays in an ordinary card.
  if (!told.startsWith('«')) return <LifeCard>{text}</LifeCard>;
  return (
    <Quotation>
      <ChatBubble />
      <span>{text}</span>
    </Quotation>
  );
}

const Quotation = styled('div')({
  display: 'flex',
  gap: 10,
  padding: 16,
  borderRadius: 18,
  backgroundColor: fillc('#F1EFFC'),
  color: fgc('#2F2A6B'),
  fontStyle: 'italic',
  fontWeight: 600,
  '& > svg': { flex: 'none', color: lifeAccent },
});

const Question = styled('h2')({ margin: 0, fontSize: 19, fontWeight: 800, lineHeight: 1.3 });
const Note = styled('p')({ margin: '4px 0 0', color: lifeMuted, fontSize: 14.5 });
