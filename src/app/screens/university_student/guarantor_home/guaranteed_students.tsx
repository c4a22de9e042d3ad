/*
 * Greets the guarantor and lists the students whose fees they may see, each with a way to declare
 * a payment. A declaration goes through the page opened by `useDeclare`, and its result is then
 * laid over a new reading of the home. As one answer holds all the students, `linkId` is what
 * finds the right account again, both for the check and for the update.
 */
import Shield from '@mui/icons-material/ShieldOutlined';
import {
  type GuaranteedStudent,
  type GuarantorHomeAnswer,
  guarantorDeclare,
  guarantorMe,
  type StudentAccount,
} from '../../../../core/server/endpoints/student_fees';
import { object, objects, text } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { PageIntro } from '../../../kit/headings';
import { Scroll } from '../../../kit/layout';
import { LongList } from '../../../kit/long_list';
import { EmptyState } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { withDeclaration } from '../fees/student_account';
import { useDeclare } from '../fees/use_declare';
import { StudentBlocks } from './student_blocks';

interface GuaranteedStudentsProps {
  app: AppState;
  home: GuarantorHomeAnswer;
  reload: Reload<GuarantorHomeAnswer>;
}

/** Each student who lets this person see the fees. An organisation may pay for many. */
export function GuaranteedStudents({ app, home, reload }: GuaranteedStudentsProps) {
  const openDeclaration = useDeclare(app);
  const students = objects<GuaranteedStudent>(home.students);
  const notes = object<{ privacy?: unknown; revoke?: unknown }>(home.notes);
  // `trim` comes first, as a leading space would make the first piece empty. With no name at all
  // the piece is an empty string, and the title falls back to a bare "Bonjour".
  const [firstName] = text(home.displayName).trim().split(' ');

  const declare = async (student: GuaranteedStudent) => {
    // The first space cuts the name: "One Two THREE" gives "One" as first names and "Two THREE" as
    // last name. A single word leaves the last name empty.
    const [firstNames, ...lastNames] = text(student.name).split(' ');
    const feesOf = ds(student.linkId);
    const received = await openDeclaration({
      feesOf,
      student: { firstNames, lastName: lastNames.join(' ') },
      account: object<StudentAccount>(student.account),
      remote: student.remote,
      // The page hands over just the api and the declaration, so the link it belongs to is bound
      // here.
      post: (api, declaration) => guarantorDeclare(api, feesOf, declaration),
      read: async (api) => {
        const all = objects<GuaranteedStudent>((await guarantorMe(api)).students);
        return object<StudentAccount>(all.find(({ linkId }) => linkId === student.linkId)?.account);
      },
    });
    if (!received) return;
    const declared = (one: GuaranteedStudent) => ({
      ...one,
      account: received.reduce(withDeclaration, object<StudentAccount>(one.account)),
    });
    // Students are matched in the new reading, not in the one on screen. If this link has gone
    // meanwhile, no entry matches and the declaration is added nowhere.
    await reload((read) => ({
      ...read,
      students: objects<GuaranteedStudent>(read.students).map((one) =>
        one.linkId === student.linkId ? declared(one) : one,
      ),
    }));
  };
  return (
    <Scroll maxWidth={760} padding="8px 16px 0">
      <PageIntro title={firstName ? `Bonjour, ${firstName}` : 'Bonjour'} text={ds(notes.privacy)} />
      {students.length === 0 && (
        <EmptyState
          icon={Shield}
          title="Aucun accès en vigueur"
          text="Rien n’est partagé sans l’accord de l’étudiant."
          data-testid="acad-guarantor-empty"
        />
      )}
      <LongList items={students} first={1}>
        {(student, place) => (
          <StudentBlocks
            key={ds(student.linkId)}
            app={app}
            student={student}
            first={place === 0}
            revokeNote={ds(notes.revoke)}
            onDeclare={() => void declare(student)}
          />
        )}
      </LongList>
    </Scroll>
  );
}
