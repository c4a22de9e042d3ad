/*
 * Lays out the answer to a phrase: the people found, then the first proposed action on its own,
 * then everything else as rows. Proposed actions open through `places.intent` with their
 * identifier, whereas drafts, others and help go to `places.computer` with their texts alone. With
 * neither a person nor a direct action, and no failure, a notice suggests how to word the phrase.
 */
import EditNote from '@mui/icons-material/EditNote';
import HelpOutline from '@mui/icons-material/HelpOutlineOutlined';
import type { DirectionSpace } from '../../../../core/rules/direction';
import type { ProposedTask } from '../../../../core/server/endpoints/direction_home';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Kick } from '../../../kit/headings';
import { MInfo } from '../../../kit/notices';
import { DList } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { usePlaces } from '../frame/use_places';
import { PersonList } from '../people/person_list';
import { DirectAction } from './direct_action';
import type { Meaning } from './phrase_search';
import { TaskRow } from './task_row';

interface InterpretationProps {
  app: AppState;
  direction: DirectionSpace;
  meaning: Meaning;
  /** Something that was asked has no answer. */
  failed: boolean;
}

/** What else a phrase may mean stays in sight. */
const MOST_STUDENTS = 5;

/** What a phrase may mean: people, the page that does it, and what is done elsewhere. */
export function Interpretation({ app, direction, meaning, failed }: InterpretationProps) {
  const places = usePlaces(app, direction);
  // Chooses the wording and the examples of the notice, and also the cap: a university's list is
  // given a most of five people, a school's is given none.
  const university = direction.edition === 'ACADEMY';
  const { answer, people } = meaning;
  // With actions A, B and C, `direct` is A and `more` is [B, C]. With an empty list `direct` is
  // undefined and its block is left out.
  const [direct, ...more] = objects<ProposedTask>(answer.actions);

  const here = ({ id, label, sub }: ProposedTask) => places.intent(id, ds(label), ds(sub));
  const elsewhere = ({ label, sub }: ProposedTask) => places.computer(ds(label), ds(sub));
  // The order here is the order on the screen: remaining actions, drafts, others, help. An entry
  // without `icon` leaves that property unset, so `TaskRow` falls back on the icon that the task
  // names; drafts and help replace it by one of their own.
  const others = [
    ...more.map((task) => ({ task, onTap: here })),
    ...objects<ProposedTask>(answer.drafts).map((task) => ({ task, icon: EditNote, onTap: elsewhere })),
    ...objects<ProposedTask>(answer.others).map((task) => ({ task, onTap: elsewhere })),
    ...objects<ProposedTask>(answer.help).map((task) => ({ task, icon: HelpOutline, onTap: elsewhere })),
  ];
  return (
    <>
      {people.length > 0 && (
        <>
          <Kick>{university ? 'Étudiants trouvés' : 'Élèves trouvés'}</Kick>
          <PersonList
            app={app}
            direction={direction}
            people={people}
            most={university ? MOST_STUDENTS : undefined}
            testId={({ id }) => `found-${id}`}
          />
        </>
      )}
      {direct && (
        <>
          <Kick>{people.length > 0 ? 'Vous vouliez peut-être' : 'Action directe'}</Kick>
          <DirectAction direction={direction} action={direct} onOpen={() => here(direct)} />
        </>
      )}
      {others.length > 0 && (
        <>
          <Kick>Autres actions</Kick>
          <DList>
            {others.map((other, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: what is only explained has no name of its own.
              <TaskRow key={place} {...other} />
            ))}
          </DList>
        </>
      )}
      {!direct && people.length === 0 && !failed && (
        <MInfo kind="info" data-testid="ask-not-understood">
          {`Phrase non comprise, ou action non ouverte à votre compte. Essayez avec un verbe : ${university ? '« inscrire un étudiant », « voir les impayés »' : '« relancer les impayés », « valider les notes »'}, ou le nom d’une personne.`}
        </MInfo>
      )}
    </>
  );
}
