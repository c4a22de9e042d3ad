/*
 * Shows the full text of an announcement with its picture, event details and attached file, each
 * only where the data has it. If a confirmation is required, the foot holds either the date on
 * which it was given or a button to give it. That button sends the confirmation through sendOnce,
 * with a fresh reading of the list as proof, and then closes the page. Optional flags count only
 * when they are exactly true, and text fields pass through text or ds before use.
 */
import AttachFile from '@mui/icons-material/AttachFile';
import Check from '@mui/icons-material/Check';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import {
  type Announcement,
  ackAnnouncement,
  announcementFile,
  myAnnouncements,
} from '../../../core/server/endpoints/announcements';
import { text } from '../../../core/server/readers';
import { useSendOnce } from '../../exchange/use_send_once';
import { shortDateTimeFr, whenFr } from '../../format/dates';
import { ds, unbroken } from '../../format/texts';
import { Primary } from '../../kit/buttons';
import { DetailFrame } from '../../kit/dialogs/detail_frame';
import { useAction } from '../../kit/use_action';
import { useSnack } from '../../navigation/messenger_host';
import { usePage } from '../../navigation/navigator';
import { AnnImage } from '../../shared/ann_image';
import { annLook } from '../../shared/ann_look';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';
import { inkc, PK } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';

interface AnnouncementDetailProps {
  app: AppState;
  announcement: Announcement;
}

/**
 * An announcement whole, in a sheet or a dialog. Closes with the reader's confirmation.
 */
export function AnnouncementDetail({ app, announcement }: AnnouncementDetailProps) {
  const { id, title, body, category, publishedAt, hasImage, fileId, fileName } = announcement;
  const openProtected = useOpenProtected(app);
  // Renamed with a capital because JSX takes a lower-case tag for a plain HTML element.
  const { icon: CategoryIcon, color, label } = annLook(category);
  return (
    <DetailFrame
      data-testid="ann-detail"
      title={text(title)}
      over={
        <>
          {hasImage === true && <AnnImage app={app} id={ds(id)} height={200} />}
          <Category style={{ color: inkc(color) }}>
            <CategoryIcon />
            {label}
          </Category>
        </>
      }
    >
      <Words>
        <small>{`${shortDateTimeFr(publishedAt)} · ${text(announcement.audienceLabel) || text(announcement.school)}`}</small>
        <When announcement={announcement} />
        <p>{unbroken(text(body))}</p>
        {ds(fileId) && (
          <Button
            variant="outlined"
            startIcon={<AttachFile />}
            onClick={() => void openProtected(() => announcementFile(app.api!, ds(id)))}
          >
            {text(fileName) || 'Pièce jointe'}
          </Button>
        )}
        {announcement.ackRequired === true && <Acknowledgement app={app} announcement={announcement} />}
      </Words>
    </DetailFrame>
  );
}

function When({ announcement: { isEvent, eventStartsAt, location } }: { announcement: Announcement }) {
  // An event without a start has no sentence to show, even if it has a place.
  if (isEvent !== true || !text(eventStartsAt)) return null;
  const place = text(location);
  // An empty place adds neither the dot nor a trailing space; with "Gymnase" the line ends in " ·
  // Gymnase".
  return <b>{`Le ${whenFr(text(eventStartsAt))}${place && ` · ${place}`}`}</b>;
}

/**
 * Has two states, chosen by ackAt: the date of a confirmation already given, or the button.
 */
function Acknowledgement({ app, announcement: { id, ackAt } }: AnnouncementDetailProps) {
  const page = usePage();
  const snack = useSnack();
  const sendOnce = useSendOnce();
  // A failure is told in a snack and the sheet stays open, so the button can be tapped again.
  const confirming = useAction((failure) => snack.error(failure, { plain: true }));
  // The ?? null makes a missing date and a null one the same, so both lead to the button.
  if ((ackAt ?? null) !== null) return <Confirmed>{`Lecture confirmée le ${whenFr(ds(ackAt))}`}</Confirmed>;
  const confirm = () => {
    // The send and its proof share this one api. The button relies on the app having one by the
    // time it is tapped.
    const api = app.api!;
    // Proof for sendOnce that the confirmation stands on the server: the announcement itself once
    // its ackAt is filled, otherwise null. It matters when the answer to the send was lost.
    const asConfirmed = async () => {
      const all = await myAnnouncements(api);
      return all.find((one) => one.id === id && text(one.ackAt)) ?? null;
    };
    // Closing is the second step, apart from the send, which goes through page.tries so that the
    // page can close with its result.
    return confirming.run(
      () => page.tries(sendOnce({}, () => ackAnnouncement(api, ds(id)), { proof: asConfirmed })),
      () => page.close(),
    );
  };
  return (
    <Primary data-testid="ack" icon={Check} label="J’ai pris connaissance" onTap={() => void confirm()} />
  );
}

/**
 * The pre-line setting keeps the line breaks typed in the body, and overflowWrap breaks long words
 * or addresses that would widen the sheet. The button needs its own alignSelf, or stretch would
 * draw it across the full width.
 */
const Words = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'stretch',
  gap: 10,
  color: PK.body,
  '& > small': { color: PK.muted, fontSize: 13 },
  '& > p': { margin: 0, fontSize: 15.5, lineHeight: 1.4, whiteSpace: 'pre-line', overflowWrap: 'anywhere' },
  '& > button': { alignSelf: 'flex-start', maxWidth: '100%', overflowWrap: 'anywhere' },
});

const Category = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '10px 0 4px',
  fontWeight: 700,
});

const Confirmed = styled('b')({ color: StatusColors.confirmeFg });
