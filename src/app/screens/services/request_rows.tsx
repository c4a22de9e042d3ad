/*
 * Draws the rows of two lists: requests to a service, which open on a tap, and requests for a
 * document, which only inform. Both read the server's fields through the readers and formatters,
 * and fall back on wording of the app where the server gives no title.
 */
import Assignment from '@mui/icons-material/Assignment';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Description from '@mui/icons-material/DescriptionOutlined';
import { styled } from '@mui/material/styles';
import type { DocumentRequest } from '../../../core/server/endpoints/child_services';
import type { ServiceRequest } from '../../../core/server/endpoints/services';
import { text } from '../../../core/server/readers';
import { shortDateFr } from '../../format/dates';
import { capFirst, ds, joined } from '../../format/texts';
import { Panel, TapCard } from '../../kit/cards';
import { wholeWords } from '../../kit/cut_text';
import { IconTile } from '../../kit/icon_tile';
import { FactRow } from '../../kit/list_row';
import { Tag } from '../../kit/marks';
import { PK, tonec } from '../../theme/palette';
import { documentKind, documentStatus } from './document_requests/document_requests';
import { AWAITED, statusTag } from './request_status';
import { serviceMeta } from './service_catalogue';

const BLUE = tonec('#2563EB');

/** One request of the list, which leads to its detail. */
export function ServiceRequestRow({ request, onTap }: { request: ServiceRequest; onTap: () => void }) {
  const { id, ref, service, title, studentName, status, submittedAt, createdAt } = request;
  // Undefined for a service that the catalogue doesn't list; the row then takes the general icon
  // and blue, and “Demande” if the request has no title either.
  const known = serviceMeta[text(service)];
  // When the school awaits an answer, only the label is replaced below, by words addressed to the
  // family; the tag keeps its warning kind. The date is that of sending, or of creation for a
  // request without one.
  const tag = statusTag(request);
  return (
    <Request data-testid={`req-${ds(id)}`} onClick={onTap}>
      <IconTile icon={known?.icon ?? Assignment} color={known?.color ?? BLUE} size={44} />
      <Words>
        <b>{capFirst(text(title) || known?.label || 'Demande')}</b>
        <span>{joined(text(studentName), shortDateFr(text(submittedAt) || text(createdAt)))}</span>
        <small>{ds(ref)}</small>
        <Tag {...tag} label={status === AWAITED ? 'Réponse attendue de votre part' : tag.label} />
      </Words>
      <ChevronRight />
    </Request>
  );
}

export function DocumentRequestRow({ request }: { request: DocumentRequest }) {
  // The school's own label for the kind comes first, and documentKind words the code when it is
  // empty.
  const { ref, kind, kindLabel, studentName, status } = request;
  return (
    <Facts>
      <FactRow
        start={<IconTile icon={Description} color={BLUE} size={40} />}
        title={text(kindLabel) || documentKind(kind)}
        text={joined(text(studentName), ds(ref))}
        end={<Tag {...documentStatus(status)} />}
      />
    </Facts>
  );
}

// A list may hold hundreds of them.
const Request = styled(TapCard)({
  marginBottom: 10,
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 122px',
  // The arrow gives way to enlarged words.
  '& > svg': { alignSelf: 'center', flexShrink: 1e6, minWidth: 0, color: PK.faint },
});

/**
 * Bold and small text run inline by default; as blocks, title and reference each take their own
 * line.
 */
const Words = styled('span')({
  ...wholeWords,
  color: PK.sub,
  fontSize: 13,
  lineHeight: 1.4,
  '& > b': { display: 'block', color: PK.ink, fontSize: 15, fontWeight: 800 },
  '& > small': { display: 'block', marginBottom: 6, color: PK.muted, fontSize: 12 },
});

/**
 * Rows out of sight aren't laid out. 64px stands for their height until they have been drawn once;
 * the browser then remembers the real one, which keeps the scrollbar steady.
 */
const Facts = styled(Panel)({
  marginBottom: 10,
  padding: '2px 14px',
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 64px',
});
