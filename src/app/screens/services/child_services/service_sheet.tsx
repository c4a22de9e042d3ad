/*
 * Shows one service of one child in a sheet: the state of the enrolment, the requests under way,
 * then the operations still open to the family. The state rules come from service_state, so the
 * sheet only words their answers. Whatever the family taps closes the page with a SheetChoice, and
 * the opener of the sheet carries it out; nothing is sent from here.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Send from '@mui/icons-material/Send';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ServedChild, ServiceEntry } from '../../../../core/server/endpoints/services';
import { text } from '../../../../core/server/readers';
import { ds, joined } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { IconTile } from '../../../kit/icon_tile';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { Callout } from '../../../kit/notices';
import { usePage } from '../../../navigation/navigator';
import { PK } from '../../../theme/palette';
import { type Operation, operationLabel, serviceLook } from '../service_catalogue';
import { inProgress, isActive, isEnrolled, offered } from './service_state';

/** Where the sheet of a service leads. */
export type SheetChoice = { request: string } | { operation: Operation } | 'everyday';

interface ServiceSheetProps {
  child: ServedChild;
  entry: ServiceEntry;
}

/** A service of one child whole: what is under way, and what can be asked. Closes with the choice. */
export function ServiceSheet({ child, entry }: ServiceSheetProps) {
  // The type ties each close below to one of three results: the id of a request to follow, an
  // operation to ask for, or the word that leads to the everyday information.
  const page = usePage<SheetChoice>();
  const { label, icon, color } = serviceLook(entry);
  const requests = inProgress(entry);
  // Enrolment is tested before activity, so a service that isn't active reads “Suspendu” only if
  // the child is enrolled, and “Non inscrit” otherwise. The button for everyday information is
  // kept for the canteen and the transport.
  return (
    <SheetFrame
      over={<IconTile icon={icon} color={color} size={44} />}
      title={`${label} - ${text(child.firstNames)}`}
    >
      <State>
        {isEnrolled(entry) ? (
          <Tag label={isActive(entry) ? 'Actif' : 'Suspendu'} kind="success" />
        ) : (
          <Tag label="Non inscrit" />
        )}
        {text(entry.detail)}
      </State>
      {requests.length > 0 && <Under>Demande en cours</Under>}
      {requests.map(({ id, ref, operation, statusLabel }) => (
        <ListRow
          key={ds(id)}
          title={joined(operationLabel(text(operation)), ds(ref))}
          text={text(statusLabel)}
          end={<ChevronRight />}
          onClick={() => page.close({ request: ds(id) })}
        />
      ))}
      <Offer>
        <Offered entry={entry} onChoose={(operation) => page.close({ operation })} />
      </Offer>
      {['CANTINE', 'TRANSPORT'].includes(text(entry.service)) && (
        <Button onClick={() => page.close('everyday')} sx={{ minHeight: 44 }}>
          Menus, horaires et alertes du transport
        </Button>
      )}
    </SheetFrame>
  );
}

interface OfferedProps {
  entry: ServiceEntry;
  onChoose: (operation: Operation) => void;
}

function Offered({ entry, onChoose }: OfferedProps) {
  // The answer is either a word that explains why nothing can be asked, or the list of operations.
  // Both words must be dealt with before the map below, which needs the list.
  const operations = offered(entry);
  if (operations === 'closed') {
    return (
      <Callout kind="aide">
        L’établissement ne reçoit pas de demande en ligne pour ce service : adressez-vous au secrétariat.
      </Callout>
    );
  }
  if (operations === 'pending') {
    return (
      <Callout kind="aide">
        Une demande est déjà en cours pour ce service : suivez-la dans « Mes demandes ».
      </Callout>
    );
  }
  // The first operation gets the prominent button, so the order given by offered decides which one
  // stands out. An empty list draws nothing.
  return operations.map((operation, place) => {
    // The article follows the gender of the French noun: only RENOUVELLEMENT takes “un”. An
    // operation added later with a masculine label would need its own case here.
    const label = `Demander ${operation === 'RENOUVELLEMENT' ? 'un' : 'une'} ${operationLabel(operation).toLowerCase()}`;
    const choose = () => onChoose(operation);
    return place === 0 ? (
      <Primary key={operation} icon={Send} label={label} onTap={choose} />
    ) : (
      <Button key={operation} variant="outlined" onClick={choose} sx={{ minHeight: 48 }}>
        {label}
      </Button>
    );
  });
}

const State = styled('p')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 10px',
  margin: '8px 0 14px',
  color: PK.body,
});

const Under = styled('b')({ color: PK.ink, fontWeight: 700 });

const Offer = styled('div')({ display: 'grid', gap: 10, marginTop: 8 });
