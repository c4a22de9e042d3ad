/*
 * Holds the parts shared by the files of persons: the head with initials and registration, the
 * list of contacts, and the closing notice. They only draw what they are given, already worded by
 * the caller, and load nothing.
 */
import Person from '@mui/icons-material/PersonOutlined';
import { styled } from '@mui/material/styles';
import { initials } from '../../../format/texts';
import { CopyNumber } from '../../../kit/copy_number';
import { IconTile } from '../../../kit/icon_tile';
import { InitialsDisc } from '../../../kit/initials_disc';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { MInfo } from '../../../kit/notices';
import { DList } from '../../../shared/direction_page';
import type { AppState } from '../../../state/app_state';
import { fgc, PK, PRIMARY } from '../../../theme/palette';
import { calloutTones, tintedTone } from '../../../theme/status_colors';

/**
 * The texts come ready to show. An empty chip is allowed and leaves the tag out; danger then
 * changes nothing, as it only picks the colour of the tag.
 */
interface PersonHeadProps {
  name: string;
  /** Who it is, in a line. */
  line: string;
  /** Where the registration stands. */
  chip: string;
  /** Gone to another establishment. */
  danger?: boolean;
}

/** The head of a person's file. */
export function PersonHead({ name, line, chip, danger = false }: PersonHeadProps) {
  return (
    <Head>
      <InitialsDisc initials={initials(name)} size={44} />
      <div>
        <b>{name}</b>
        {line}
      </div>
      {chip && (
        <span data-testid="person-chip">
          <Tag label={chip} tone={danger ? calloutTones.alerte : tintedTone(PRIMARY)} />
        </span>
      )}
    </Head>
  );
}

/** Somebody to call about the person. */
export interface Contact {
  /**
   * What a caller has to make of a guardian or other contact before it can be listed.
   */
  name: string;
  line: string;
  /**
   * May be missing or an empty string; either way the row gets no copy button. To be read as well,
   * the number must also stand in line.
   */
  phone?: string;
}

interface ContactsProps {
  /**
   * Needed only for the clipboard of the platform, which the copy button writes to.
   */
  app: AppState;
  title: string;
  contacts: readonly Contact[];
}

export function Contacts({ app, title, contacts }: ContactsProps) {
  // The place in the list is the key, since two contacts may have the same name and line. An empty
  // phone makes the end an empty string, which React draws as nothing.
  return (
    <DList title={title}>
      <Rows>
        {contacts.map(({ name, line, phone }, place) => (
          <FactRow
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two of one name apart.
            key={place}
            start={<IconTile icon={Person} color={fgc(PRIMARY)} size={34} />}
            title={name}
            text={line}
            end={
              phone && <CopyNumber clipboard={app.platform.clipboard} number={phone} done="Numéro copié." />
            }
          />
        ))}
      </Rows>
    </DList>
  );
}

/** Ends every file. */
export function ReadOnlyNotice() {
  return <MInfo kind="info">Consultation seulement. Pour modifier le dossier, utilisez l’ordinateur.</MInfo>;
}

/**
 * The middle part asks for 9em and may grow, so on a narrow screen the chip wraps beneath it. Its
 * minWidth of 0 lets a long name break instead of pushing the row wider.
 */
const Head = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  marginBottom: 9,
  color: PK.text3,
  fontSize: 12.5,
  '& > div': { flex: '1 1 9em', minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { display: 'block', color: PK.ink, fontSize: 15.5, fontWeight: 800 },
});

const Rows = styled('div')({ padding: '0 14px' });
