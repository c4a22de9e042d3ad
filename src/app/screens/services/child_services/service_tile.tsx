/*
 * Draws one service of one child as a card with two places to touch. The entry is turned into a
 * look, a state and a yes or no on requests, and the state then decides both the lines under the
 * name and the button at the bottom. A child who isn't enrolled gets the button that leads to the
 * form; in the other states the button opens the same details as the upper part. Nothing is kept
 * or sent here: both ways out are callbacks of the caller.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import type { ServedChild, ServiceEntry } from '../../../../core/server/endpoints/services';
import { ds } from '../../../format/texts';
import { named } from '../../../kit/buttons';
import { fewLines, oneLine } from '../../../kit/cut_text';
import { IconTile } from '../../../kit/icon_tile';
import { alpha, inkc, PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { type ServiceLook, serviceLook } from '../service_catalogue';
import { type TileState, takesRequests, tileState } from './service_state';

interface ServiceTileProps {
  child: ServedChild;
  entry: ServiceEntry;
  onDetails: () => void;
  onEnrol: () => void;
}

/** One service, and where one child stands in it. */
export function ServiceTile({ child, entry, onDetails, onEnrol }: ServiceTileProps) {
  const look = serviceLook(entry);
  const state = tileState(entry);
  // Matters only while the state is 'free'. The enrolment button then stays in its place but is
  // disabled, and its words send the family to the secretariat.
  const open = takesRequests(entry);
  // Holds child and service, as several children may show the same service on one page:
  // `svc-details-pal-el-1-TRANSPORT` is one tile.
  const place = `${ds(child.id)}-${ds(entry.service)}`;
  const about = `${look.label} pour ${kidLabel(child)}`;
  const tint = {
    color: inkc(look.color),
    backgroundColor: alpha(look.color, 0.12),
    '&:hover': { backgroundColor: alpha(look.color, 0.2) },
  };
  return (
    <Tile>
      <Upper onClick={onDetails}>
        <span>
          <IconTile icon={look.icon} color={look.color} size={38} />
          <ChevronRight />
        </span>
        <b>{look.label}</b>
        <StateLines state={state} look={look} />
      </Upper>
      {state.kind === 'free' ? (
        <Button
          fullWidth
          data-testid={`svc-inscrire-${place}`}
          aria-label={`Demander une inscription : ${about}`}
          disabled={!open}
          onClick={onEnrol}
          sx={tint}
        >
          {open ? 'Inscrire' : 'Au secrétariat'}
        </Button>
      ) : (
        <Button
          {...named('Voir les détails', about)}
          fullWidth
          data-testid={`svc-details-${place}`}
          onClick={onDetails}
          sx={tint}
        />
      )}
    </Tile>
  );
}

/**
 * Each kind of TileState returns its own lines, so a kind added to the union needs a case here. An
 * empty detail draws no line, and the status stands alone.
 */
function StateLines({ state, look }: { state: TileState; look: ServiceLook }) {
  switch (state.kind) {
    case 'active':
    case 'suspended':
      return (
        <>
          {state.detail && <Detail>{state.detail}</Detail>}
          {state.kind === 'active' ? (
            <Strong sx={{ color: StatusColors.confirmeFg }}>● Actif</Strong>
          ) : (
            <Strong sx={{ color: StatusColors.surveillerFg }}>● Suspendu</Strong>
          )}
        </>
      );
    case 'free':
      return <Strong sx={{ color: inkc(look.color) }}>Non inscrit</Strong>;
    case 'asked':
      // The first line is fixed, the second is the school's own wording of the status. Its colour
      // tells whether the request has the AWAITED status, with the same colour as a suspended
      // place, or is merely under way.
      return (
        <>
          <Detail>Demande en cours</Detail>
          <Strong
            sx={{ ...fewLines(2), color: state.awaited ? StatusColors.surveillerFg : StatusColors.infoFg }}
          >
            {state.status}
          </Strong>
        </>
      );
  }
}

/**
 * Upper is a button as well, so the last rule is bound to the last child: it must reach the bottom
 * button alone. A further element after that button would take the style away from it.
 */
const Tile = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  gap: 10,
  padding: 10,
  border: `1px solid ${PK.line}`,
  borderRadius: 14,
  '& > button:last-child': { minHeight: 44, padding: '4px 6px', borderRadius: 10, fontWeight: 700 },
});

/**
 * Takes the height that is left, which keeps the bottom buttons level where tiles are stretched to
 * the same height. ButtonBase centres its content by default, hence the explicit alignment.
 * StateLines adds spans directly beside the icon row, so only the first span is laid out as a row.
 */
const Upper = styled(ButtonBase)({
  flexDirection: 'column',
  alignItems: 'stretch',
  justifyContent: 'flex-start',
  flex: 1,
  borderRadius: 8,
  textAlign: 'left',
  '& > span:first-of-type': {
    display: 'flex',
    justifyContent: 'space-between',
    marginBottom: 8,
    color: PK.faint,
  },
  '& > b': { color: PK.ink, fontSize: 14.5, fontWeight: 800, overflowWrap: 'break-word' },
});

/** Cut where the name of the service is shorter. */
const Detail = styled('span')({ ...oneLine, width: 0, minWidth: '100%', color: PK.sub, fontSize: 12.5 });

const Strong = styled('span')({ fontSize: 12.5, fontWeight: 700 });
