/*
 * Draws the foot of an offer: one main button or a mere statement, a bookmark, and a button to
 * report. What the main place shows follows from the offer through answerState, so nothing about
 * the answer is stored here. Registering, applying and reporting each end by giving reload a
 * function that changes the offer, and the new offer then brings the new look.
 */
import Bookmark from '@mui/icons-material/Bookmark';
import BookmarkBorder from '@mui/icons-material/BookmarkBorder';
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import Flag from '@mui/icons-material/FlagOutlined';
import HowToReg from '@mui/icons-material/HowToRegOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import Send from '@mui/icons-material/SendOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { OfferWhole } from '../../../../core/server/endpoints/careers';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { useSnack } from '../../../navigation/messenger_host';
import { useNavigator } from '../../../navigation/navigator';
import { BigButton } from '../../../shared/game/game_pieces';
import { fgc } from '../../../theme/palette';
import { useShown } from '../../../use_shown';
import { OppApply } from '../apply/opp_apply';
import { careersBlue, careersRed, StateBar } from '../careers_pieces';
import { type BookmarkedOffer, useBookmark } from '../use_bookmark';
import { type AnswerState, answered, answerState } from './answer_state';
import { ReportSheet } from './report_sheet';
import { useRegistration } from './use_registration';

/**
 * The id travels beside the offer's own fields, so that it is there as plain text for the
 * registration.
 */
interface AnswerBarProps extends BookmarkedOffer<OfferWhole> {
  id: string;
}

/**
 * Keyed by the whole AnswerState type: a state added there without a look here does not compile.
 * The first two are drawn as a button, the other three as a StateBar that can't be tapped.
 */
const looks: Record<AnswerState, { label: string; icon: Icon }> = {
  register: { label: 'Je m’inscris', icon: HowToReg },
  apply: { label: 'Postuler', icon: Send },
  closed: { label: 'Offre close', icon: Lock },
  registered: { label: 'Vous êtes inscrit', icon: CheckCircle },
  applied: { label: 'Candidature envoyée', icon: CheckCircle },
};

/** What can be done with an offer: answer it, keep it, report it. */
export function AnswerBar({ id, ...kept }: AnswerBarProps) {
  // What is left of the props after the id is handed on whole to useBookmark.
  const { app, offer, reload } = kept;
  const navigator = useNavigator();
  const snack = useSnack();
  const shown = useShown();
  const registration = useRegistration(app, id, offer, reload);
  const { saved, toggle, title } = useBookmark(kept);
  const state = answerState(offer);
  const { label, icon: StateIcon } = looks[state];

  const apply = async () => {
    const sent = await navigator.push<unknown[]>(<OppApply app={app} offer={offer} />);
    // Going back without sending closes the form with nothing or an empty list, and then the offer
    // must stay as it was.
    if (!sent?.length) return;
    // Sets the status through the same function as a registration does, so answerState goes from
    // apply to applied. The snack below waits for neither this reload nor its outcome.
    void reload(answered);
    if (shown()) snack.show(`Candidature envoyée à ${ds(offer.orgName)}`);
  };
  const report = async () => {
    const told = await navigator.sheet<string[]>(<ReportSheet app={app} offer={offer} />);
    if (!told?.length) return;
    // Turns the report button off and changes its words, so an offer is reported once from here.
    void reload((now) => ({ ...now, reported: true }));
    // The sheet closes with the sentence for the student as its first entry.
    if (shown()) snack.show(told[0]);
  };
  return (
    <div data-bottom-bar="tall">
      <Row>
        {state === 'register' || state === 'apply' ? (
          <BigButton
            label={label}
            icon={StateIcon}
            color={careersBlue}
            busy={registration.busy}
            onTap={() => void (state === 'register' ? registration.confirm() : apply())}
            data-testid="opp-postuler"
          />
        ) : (
          <StateBar data-testid="opp-postuler">
            <StateIcon />
            {label}
          </StateBar>
        )}
        <Button
          variant="outlined"
          aria-label={title}
          aria-pressed={saved}
          onClick={toggle}
          data-testid="opp-signet"
          sx={{ flex: 'none', width: 60, borderRadius: '16px', color: careersBlue }}
        >
          {saved ? <Bookmark /> : <BookmarkBorder />}
        </Button>
      </Row>
      <Button
        fullWidth
        startIcon={<Flag />}
        disabled={offer.reported === true}
        onClick={() => void report()}
        data-testid="opp-signaler"
        sx={{
          minHeight: 44,
          marginTop: '6px',
          color: careersRed,
          fontSize: 15,
          fontWeight: 800,
          '&.Mui-disabled': { color: fgc('#5B6475') },
        }}
      >
        {offer.reported === true ? 'Vous avez signalé cette offre' : 'Signaler cette offre'}
      </Button>
    </div>
  );
}

const Row = styled('div')({ display: 'flex', gap: 12 });
