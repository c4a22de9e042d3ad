/*
 * Shows what the reaction held in the run may lead to, as one card with the choice and its
 * reflection chain and one with the possible consequences. The choice is found by its code among
 * those of the current step, so the view may only be drawn once the run holds such a code. It
 * keeps no state: the buttons tell the parent to go back to the reactions or to go on.
 */
import CallSplit from '@mui/icons-material/CallSplit';
import Check from '@mui/icons-material/Check';
import Circle from '@mui/icons-material/CircleOutlined';
import Eco from '@mui/icons-material/EnergySavingsLeafOutlined';
import { styled } from '@mui/material/styles';
import { LifeCard, lifeAccent, lifeGreen, lifeMuted } from '../../../shared/life/life_pieces';
import { fgc, fillc, linec, tonec } from '../../../theme/palette';
import { useIsWide } from '../../../use_is_wide';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import type { Choice, Mission } from '../mission/mission';
import { ReflectionChain } from './reflection_chain';
import type { Run } from './run';
import { CardTitle, Letter, QuitButton, RunHead } from './run_pieces';

interface ConsequenceViewProps {
  mission: Mission;
  run: Run;
  busy: boolean;
  /** Back to the reactions. */
  onReconsider: () => void;
  onGoOn: () => void;
}

/** What the reaction that was selected may lead to. */
export function ConsequenceView({ mission, run, busy, onReconsider, onGoOn }: ConsequenceViewProps) {
  const { title, steps } = mission;
  const { choices } = steps[run.step]!;
  // The place serves twice, to fetch the choice and to draw its letter: when the second code
  // matches, it is 1. A code that is not among the choices gives -1, and the cards would then
  // throw on reading an undefined choice.
  const place = choices.findIndex(({ code }) => code === run.choice);
  const chosen = choices[place]!;
  const wide = useIsWide(900);
  // This is the order of the two columns, the choice on the left. In a single column the order is
  // turned round, so that the consequences come first; toReversed gives a copy and leaves this
  // array alone. The cards need keys because they are rendered as an array.
  const cards = [
    <YourChoice key="choice" place={place} choice={chosen} />,
    <Possible key="possible" choice={chosen} />,
  ];
  return (
    <>
      <RunHead
        part={1}
        title={title}
        subtitle={`Décision ${run.step + 1} sur ${steps.length} · conséquences possibles`}
        trailing={<QuitButton />}
      />
      <LifeList>{wide ? <Beside>{cards}</Beside> : cards.toReversed()}</LifeList>
      <LifeButtons
        left={{
          label: 'Voir une autre réaction',
          onTap: !busy && onReconsider,
          testId: 'vie-autre-reaction',
        }}
        right={{ busy, label: 'Continuer', onTap: onGoOn, testId: 'vie-continuer-etape' }}
      />
    </>
  );
}

/**
 * The place must be the index of the choice within its step, the same one the option had in the
 * list of reactions, so that the letter is drawn for the same position.
 */
function YourChoice({ place, choice }: { place: number; choice: Choice }) {
  return (
    <LifeCard data-testid="vie-votre-choix">
      <CardTitle icon={Check} color={lifeGreen} bg={fillc('#E4F2EC')}>
        Votre choix
      </CardTitle>
      <Chosen>
        <Letter place={place} selected />
        <div>
          <b>{choice.text}</b>
          <small>{choice.detail}</small>
        </div>
      </Chosen>
      <Before>Ce que cette réaction peut mettre en jeu, vu avec la chaîne de réflexion :</Before>
      <ReflectionChain chain={choice.chain} />
    </LifeCard>
  );
}

/**
 * Each consequence text is its own React key, so the texts of one choice have to differ from each
 * other. The remark shares the box of the consequences and is told apart by the data-remark
 * attribute alone.
 */
function Possible({ choice }: { choice: Choice }) {
  return (
    <LifeCard data-testid="vie-consequences-possibles">
      <CardTitle icon={CallSplit} color={tonec('#C0622B')} bg={fillc('#FDEEE2')}>
        Conséquences possibles
      </CardTitle>
      <Uncertain>Possibles, pas certaines</Uncertain>
      {choice.consequences.map((consequence) => (
        <Box key={consequence}>
          <Circle />
          <span>{consequence}</span>
        </Box>
      ))}
      <Box data-remark>
        <Eco />
        <span>{choice.remark}</span>
      </Box>
    </LifeCard>
  );
}

/**
 * The zero minimum keeps both columns equal even when one holds a long word, and the start
 * alignment leaves each card its own height.
 */
const Beside = styled('div')({
  display: 'grid',
  gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
  alignItems: 'start',
  gap: 16,
});

const Chosen = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: 12,
  border: `1.5px solid ${lifeAccent}`,
  borderRadius: 16,
  backgroundColor: fillc('#F1EFFC'),
  '& > div': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', fontWeight: 800 },
  '& small': { color: lifeMuted, fontSize: 13.5 },
});

/**
 * The doubled selector outweighs a parent's rule made of one class and a tag, which would
 * otherwise set the margin of this paragraph.
 */
const Before = styled('p')({ '&&': { margin: '12px 0 8px' }, textWrap: 'pretty' });

const Uncertain = styled('span')({
  display: 'inline-block',
  padding: '5px 12px',
  borderRadius: 20,
  backgroundColor: fillc('#FDEEE2'),
  color: fgc('#A4521A'),
  fontSize: 13,
  fontWeight: 700,
});

/**
 * The icon rule inside the remark block carries the extra attribute in its selector, so its green
 * wins over the muted colour above.
 */
const Box = styled('div')({
  display: 'flex',
  gap: 10,
  marginTop: 8,
  padding: 12,
  borderRadius: 14,
  backgroundColor: fillc('#FAF7F2'),
  '& > svg': { flex: 'none', color: lifeMuted, fontSize: 19 },
  '& > span': { flex: 1, minWidth: 0 },
  '&[data-remark]': {
    border: `1px solid ${linec('#BFE0CD')}`,
    backgroundColor: fillc('#E4F2EC'),
    color: fgc('#1F5A3D'),
    '& > svg': { color: lifeGreen },
  },
});
