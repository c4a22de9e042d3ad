/*
 * Sets a student's answers from before a theme beside those from its end, and lets them be taken
 * again or erased. The statements and the scale come from `autoeval`, loaded by the page, while
 * the answers come from this device through `useVieLocal`. The two are joined by position only.
 * The button to answer again goes away once the answers of the end exist.
 */
import Delete from '@mui/icons-material/DeleteOutlineOutlined';
import Eco from '@mui/icons-material/EnergySavingsLeafOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import { styled } from '@mui/material/styles';
import type { LifeAutoeval } from '../../../../core/server/endpoints/life_game';
import { ds } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { usePage } from '../../../navigation/navigator';
import { LifeCard, LifeNote, lifeAccent } from '../../../shared/life/life_pieces';
import { useVieLocal } from '../../../shared/life/use_vie_local';
import type { AppState } from '../../../state/app_state';
import { fillc } from '../../../theme/palette';
import { LifeList } from '../life_frame';
import { answerName, scaleOf, statementsOf } from './moment';

interface BenchmarkProps {
  app: AppState;
  theme: string;
  autoeval: LifeAutoeval;
  /** Leads to the questions, for the end of the theme. */
  onAgain: () => void;
}

/** What a student answered before a theme and at its end, side by side. */
export function Benchmark({ app, theme, autoeval, onAgain }: BenchmarkProps) {
  const page = usePage();
  const { local, change } = useVieLocal(app);
  // Holds both rounds, `AVANT` and `APRES`. The third row has place 2 and looks up place 2 in
  // each, so filtering or sorting the statements here would set answers against the wrong ones.
  const kept = local.autoeval(theme);
  // The page closes only if `change` reports success; otherwise it stays open with the answers
  // still on view. Erasing takes both rounds of the theme.
  const erase = async () => {
    if (await change((device) => device.deleteAutoeval(theme))) page.close();
  };
  // `APRES` is compared loosely with null, so an undefined round also brings the button that leads
  // to the questions. Erasing is offered in either case.
  return (
    <LifeList data-testid="vie-repere">
      <LifeCard>
        <Table>
          <thead>
            <tr>
              <th>Affirmation</th>
              <th>Avant</th>
              <th>Après</th>
            </tr>
          </thead>
          <tbody>
            {statementsOf(autoeval).map(({ court }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: an answer goes by the place of its statement.
              <tr key={place}>
                <td>{ds(court)}</td>
                <td>{answerName(scaleOf(autoeval), kept.AVANT, place)}</td>
                <td>{answerName(scaleOf(autoeval), kept.APRES, place)}</td>
              </tr>
            ))}
          </tbody>
        </Table>
      </LifeCard>
      <LifeNote icon={Eco}>
        Un repère peut bouger dans un sens ou dans l’autre selon la période : ce n’est ni une note ni un
        jugement.
      </LifeNote>
      <LifeNote icon={Lock} fg={lifeAccent} bg={fillc('#F3F1FC')}>
        Gardé sur ce téléphone. L’université ne voit que des moyennes anonymes.
      </LifeNote>
      {kept.APRES == null && (
        <MBtn
          secondary
          color={lifeAccent}
          label="Refaire l’exercice à la fin du thème"
          data-testid="vie-repere-apres"
          onTap={onAgain}
        />
      )}
      <MBtn
        ghost
        icon={Delete}
        label="Effacer ce repère"
        data-testid="vie-repere-effacer"
        onTap={() => void erase()}
      />
    </LifeList>
  );
}

/**
 * The widths add up to the whole table: 52% for the statement and 24% for each round. Spacing is
 * vertical only, 10 pixels between rows, and `td + td` puts the two answers in italics but not the
 * statement.
 */
const Table = styled('table')({
  width: '100%',
  borderSpacing: '0 10px',
  fontSize: 14,
  '& th, & td': { padding: '0 4px', textAlign: 'left', verticalAlign: 'top' },
  // As wide as their longest word where there is little room.
  '& th': { width: '24%', fontWeight: 800 },
  '& th:first-of-type': { width: '52%' },
  '& td + td': { fontStyle: 'italic' },
});
