/*
 * Shows a student's file and lets the card be printed from it. readFile gathers the file, the
 * transfer and the card into one object, usePageLoad keeps it, and the page draws from that alone.
 * Once a card has been through the sheet, print reloads the page with the card cleared.
 */
import Badge from '@mui/icons-material/BadgeOutlined';
import type { ServerVerbs } from '../../../../core/server/api';
import {
  academyStudent,
  outgoingTransfer,
  type Transfer,
} from '../../../../core/server/endpoints/student_files';
import { isObject } from '../../../../core/server/readers';
import { Loaded } from '../../../exchange/load_frame';
import { optionalOnline } from '../../../exchange/optional_read';
import { usePageLoad } from '../../../exchange/use_page_load';
import { MBtn } from '../../../kit/buttons';
import { useNavigator } from '../../../navigation/navigator';
import { DCard, DFact, DPage, DScroll } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { PRIMARY } from '../../../theme/palette';
import { Contacts, PersonHead, ReadOnlyNotice } from './person_parts';
import { StudentCardSheet } from './student_card_sheet';
import { hasLeft, printableCard, studentFacts } from './student_facts';
import { TransferCard } from './transfer_card';

/**
 * Stands in the bar until the name is known, and also when the name turns out to be empty.
 */
const TITLE = 'Dossier de l’étudiant';

/**
 * The file must come first, because it tells whether the student has left, and only then is the
 * transfer asked for. The transfer is optional: if its reading brings no answer, or something
 * other than an object, transfer is null and the file still shows. So null with left true means
 * that nothing is known of the transfer, not that there is none.
 */
async function readFile(api: ServerVerbs, id: string) {
  const file = await academyStudent(api, id);
  const left = hasLeft(file);
  const told = left ? (await optionalOnline(outgoingTransfer(api, id))).answer?.transfer : null;
  return {
    ...studentFacts(file),
    left,
    transfer: isObject<Transfer>(told) ? told : null,
    card: printableCard(file),
  };
}

/** The file of a student, to read, with the card that may be printed from here. */
export function AcademyStudentPage({ app, id }: { app: AppState; id: string }) {
  const navigator = useNavigator();
  const page = usePageLoad(app, (api) => readFile(api, id));
  // Gives the bar its title and line; it is null while waiting and after a failure, hence the
  // optional reads further down.
  const known = page.loading.state === 'shown' ? page.loading.data : null;

  // Opens the sheet and waits until it closes. The name is passed apart from the card, which holds
  // only an id and a number.
  const print = async (card: { id: string; number: string }, name: string) => {
    const confirmed = await navigator.sheet<unknown[]>(
      <StudentCardSheet app={app} badgeId={card.id} name={name} number={card.number} />,
    );
    // A sheet closed without a result gives undefined, and an empty list counts the same: neither
    // reloads. Otherwise the function given to reload takes the card out of the file, so the
    // button goes and the same card isn't offered again.
    if (confirmed?.length) void page.reload((file) => ({ ...file, card: null }));
  };
  // The rest of the fields stay together as file. The transfer card depends on left rather than on
  // transfer, so it shows for a student who left even when transfer is null.
  return (
    <DPage title={known?.name || TITLE} subtitle={known?.programLine}>
      <Loaded title={TITLE} page={page}>
        {({ name, woman, left, transfer, card, ...file }) => (
          <DScroll>
            <DCard data-testid="acad-student-file">
              <PersonHead name={name} line={file.identity} chip={file.chip} danger={left} />
              <DFact label="Mention" value={file.mention} />
              <DFact label="Numéro" value={file.matricule} />
              <DFact label="Inscription" value={file.registered ?? ''} />
              {file.units.map(({ label, value }) => (
                <DFact key={label} label={label} value={value} />
              ))}
            </DCard>
            {left && <TransferCard woman={woman} transfer={transfer} />}
            {card && (
              <MBtn
                secondary
                icon={Badge}
                color={PRIMARY}
                label="Carte d’étudiant"
                onTap={() => void print(card, name)}
                data-testid="acad-carte"
              />
            )}
            <Contacts app={app} title="Contacts" contacts={file.contacts} />
            <ReadOnlyNotice />
          </DScroll>
        )}
      </Loaded>
    </DPage>
  );
}
