/*
 * Shows the statements of one theme with the steps of the scale under each, and keeps the chosen
 * steps on the device. The moment and the row of answers are set up at the first render; each tap
 * then replaces the row with a changed copy. Keeping hands the moment and the answers to the local
 * store together, and `onKept` is told only where that gives a truthy result. Passing closes the
 * page and saves nothing.
 */
import Info from '@mui/icons-material/InfoOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import type { LifeAutoeval } from '../../../../core/server/endpoints/life_game';
import { whole } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { ChoiceChip } from '../../../kit/choice_chip';
import { useAction } from '../../../kit/use_action';
import { usePage } from '../../../navigation/navigator';
import { LifeCard, LifeHeader, LifeNote, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { fillc } from '../../../theme/palette';
import { LifeButtons } from '../life_buttons';
import { LifeList } from '../life_frame';
import { momentNow, scaleOf, statementsOf } from './moment';

interface QuestionsProps {
  app: AppState;
  theme: string;
  autoeval: LifeAutoeval;
  /** Once they are kept: whether it was for the second time. */
  onKept: (after: boolean) => void;
}

/** The statements of a theme, each with its scale; the answers stay on the device. */
export function Questions({ app, theme, autoeval, onKept }: QuestionsProps) {
  const page = usePage();
  const { local, change } = useVieLocal(app);
  // Held from the first render on: as soon as the record has its AVANT, `momentNow` gives APRES,
  // and a fresh reading would change the title and what `onKept` is told while the page is still
  // up.
  const [moment] = useState(() => momentNow(local.autoeval(theme)));
  const statements = statementsOf(autoeval);
  // One number for each statement, by its place: the chosen step counted from 1, or 0 for none.
  // Tapping the third label stores 3, and tapping it again puts 0 back. The length is set once,
  // from the statements of the first render.
  const [answers, setAnswers] = useState(() => statements.map(() => 0));
  const saving = useAction();

  // The answers hold places and steps but no text, so the version of the statements is saved along
  // with them.
  const keep = () =>
    saving.run(
      () => change((kept) => kept.saveAutoeval(theme, whole(autoeval.version), moment, answers, new Date())),
      (kept) => kept && onKept(moment === 'APRES'),
    );
  return (
    <>
      <LifeHeader
        title={moment === 'AVANT' ? 'Avant de commencer le thème' : 'À la fin du thème'}
        subtitle="Facultatif · 1 minute · un repère pour vous, pas un test."
      />
      <LifeList data-testid="vie-autoeval-ecran">
        <h2>Où en êtes-vous aujourd’hui ?</h2>
        {statements.map(({ texte }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an answer goes by the place of its statement.
          <LifeCard key={place}>
            <Statement role="group" aria-label={ds(texte)}>
              <b>{ds(texte)}</b>
              {scaleOf(autoeval).map((label, step) => (
                <ChoiceChip
                  color={lifeAccent}
                  key={label}
                  data-testid={`vie-ae-${place}-${step}`}
                  label={label}
                  chosen={answers[place] === step + 1}
                  onTap={() => setAnswers(answers.with(place, answers[place] === step + 1 ? 0 : step + 1))}
                />
              ))}
            </Statement>
          </LifeCard>
        ))}
        <Small>Vous pouvez laisser une affirmation sans réponse.</Small>
        <LifeNote icon={Lock}>
          Votre résultat reste sur ce téléphone. L’université reçoit vos réponses sans votre nom, regroupées
          avec celles des autres ; elle voit seulement des moyennes, à partir de 10 réponses.
        </LifeNote>
        <LifeNote icon={Info} fg={lifeAccent} bg={fillc('#F3F1FC')}>
          Les affirmations portent sur ce que vous savez faire, jamais sur vos émotions, votre santé ou vos
          croyances.
        </LifeNote>
      </LifeList>
      <LifeButtons
        left={{ label: 'Passer', testId: 'vie-ae-passer', onTap: () => page.close() }}
        right={{
          label: 'Garder mon repère',
          testId: 'vie-ae-garder',
          busy: saving.busy,
          onTap: () => void keep(),
        }}
      />
    </>
  );
}

/**
 * The text takes a whole row by its basis of 100%, so the chips begin under it and wrap among
 * themselves.
 */
const Statement = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  '& > b': { flexBasis: '100%', marginBottom: 2, fontSize: 15.5 },
});

const Small = styled('p')({ color: lifeMuted, fontSize: 13 });
