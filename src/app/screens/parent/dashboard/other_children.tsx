import { type Child, chosenAmong } from '../../../../core/rules/children';
import type { OptionalRead } from '../../../exchange/optional_read';
import { Unavailable } from '../../../exchange/unavailable';
import { Panel } from '../../../kit/cards';
import { KidPicker } from '../../../shared/children/kid_picker';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { TodoCard } from '../todo_card';

interface OtherChildrenProps {
  app: AppState;
  kids: OptionalRead<Child[]>;
  /** The `studentId` of the chosen child. */
  child?: string;
  onChild: (studentId: string) => void;
}

/** The children of a family that may follow no presences: what else is open of them shows all the same. */
export function OtherChildren({ app, kids, child, onChild }: OtherChildrenProps) {
  const { answer, problem } = kids;
  const shown = chosenAmong(answer ?? [], child);
  if (shown) {
    return (
      <>
        <KidPicker kids={answer!} selected={child} onChanged={onChild} />
        <TodoCard app={app} child={shown} />
      </>
    );
  }
  return (
    <Panel sx={{ color: PK.body }}>
      {problem && problem !== 'refused' ? (
        <Unavailable problem={problem} />
      ) : (
        'Aucun enfant rattaché à votre compte pour le moment. L’établissement vous en informera.'
      )}
    </Panel>
  );
}
