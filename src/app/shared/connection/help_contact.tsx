/*
 * Tells people which office to turn to, in the words of a school or of a university. One flag,
 * `academy`, picks both the office named in the sentence and the list of contacts below it, so the
 * two agree. The lists and the office's wording are exported for use outside the dialog too.
 */
import BackpackOutlined from '@mui/icons-material/BackpackOutlined';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import PeopleOutline from '@mui/icons-material/PeopleOutlineOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { DialogFrame } from '../../kit/dialogs/dialog_frames';
import type { Icon } from '../../kit/icon';
import { usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';

/**
 * One line of advice for one group of people.
 */
interface Contact {
  /**
   * Not drawn by the dialog below, which shows only `role` and `whom`.
   */
  icon: Icon;
  /**
   * Also the React key of its line, so it must be unique within a list. `Enseignants` may stand in
   * both lists, as only one is shown at a time.
   */
  role: string;
  whom: string;
}

/** Whom each person asks for a code, an account or a password. */
export const schoolContacts: readonly Contact[] = [
  {
    icon: PeopleOutline,
    role: 'Parents',
    whom: 'Le secrétariat de l’établissement, ou le professeur principal de votre enfant.',
  },
  { icon: BackpackOutlined, role: 'Élèves', whom: 'Ton professeur principal ou le secrétariat.' },
  {
    icon: MenuBookOutlined,
    role: 'Enseignants',
    whom: 'La direction ou la personne qui gère TORQUELIN dans l’établissement.',
  },
];

/**
 * Pupils' parents have no entry here, unlike in the school's list.
 */
export const universityContacts: readonly Contact[] = [
  {
    icon: SchoolOutlined,
    role: 'Étudiants',
    whom: 'Le service de la scolarité de votre université, ou le secrétariat de votre département.',
  },
  {
    icon: MenuBookOutlined,
    role: 'Enseignants',
    whom: 'Le secrétariat de votre département ou la direction des études.',
  },
];

/** After "adressez-vous". */
export function toOffice(academy: boolean): string {
  // Each phrase brings its own "au", so the sentence before it must end without a preposition.
  return academy ? 'au service de la scolarité de votre université' : 'au secrétariat de votre établissement';
}

/**
 * The promise settles when the dialog is closed, and carries no answer.
 */
export function showHelpContact(navigator: PageStack, academy: boolean): Promise<void> {
  return navigator.dialog(<HelpContactDialog academy={academy} />);
}

function HelpContactDialog({ academy }: { academy: boolean }) {
  const page = usePage();
  return (
    <DialogFrame
      title="Aide et contact"
      data-testid="help-dialog"
      actions={
        <Button variant="contained" onClick={() => page.close()}>
          Fermer
        </Button>
      }
    >
      {`Pour un compte, un mot de passe ou une information qui vous concerne, adressez-vous ${toOffice(academy)} :`}
      <Lines>
        {(academy ? universityContacts : schoolContacts).map(({ role, whom }) => (
          <li key={role}>{`${role} : ${whom}`}</li>
        ))}
      </Lines>
    </DialogFrame>
  );
}

/**
 * Takes away the browser's bullets and indent, so that the lines align with the sentence above.
 */
const Lines = styled('ul')({
  margin: '10px 0 0',
  padding: 0,
  listStyle: 'none',
  '& > li': { marginBottom: 8 },
});
