import Share from '@mui/icons-material/ShareOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { useEffect } from 'react';
import { carrOffer } from '../../../../core/server/endpoints/careers';
import { schoolClock } from '../../../../core/server/school_clock';
import { settleForm } from '../../../exchange/drafts';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { GamePage } from '../../../shared/game/game_page';
import type { AppState } from '../../../state/app_state';
import { APPLICATION_MEMBERS, applicationKey } from '../apply/application';
import { AnswerBar } from './answer_bar';
import { OfferText } from './offer_text';

/** After as many milliseconds, an application that had no answer arrives no more. */
const LATEST = 60_000;

/** One offer, whole, and the ways to answer it. Closes with what became of its bookmark. */
export function OppDetail({ app, id }: { app: AppState; id: string }) {
  const snack = useSnack();
  const reads = usePageLoad(app, (api) => carrOffer(api, id));
  const offer = reads.loading.state === 'shown' ? reads.loading.data : null;
  // Whether an application that had no answer stands is told here: the same again, once it was withdrawn, is another one.
  useEffect(() => {
    const isTold = (_: unknown, since: Date) =>
      offer?.applicationStatus != null || schoolClock.now().getTime() - since.getTime() > LATEST;
    if (offer) settleForm(app, applicationKey(id), APPLICATION_MEMBERS, isTold);
  }, [app, id, offer]);
  const share = async () => {
    await app.platform.clipboard.write(`${ds(offer?.title)} - ${ds(offer?.orgName)}`);
    snack.show('Offre copiée : vous pouvez la coller dans un message.');
  };
  return (
    <GamePage
      title="Offre"
      subtitle={ds(offer?.publishedLabel)}
      backTestId="opp-retour"
      actions={
        offer && (
          <Tooltip title="Partager l’offre">
            <IconButton
              color="inherit"
              data-testid="opp-partager"
              onClick={() => void share().catch(snack.error)}
            >
              <Share />
            </IconButton>
          </Tooltip>
        )
      }
      foot={offer && <AnswerBar app={app} id={id} offer={offer} reload={reads.reload} />}
    >
      <Loaded title="Offre" page={reads}>
        {(shown) => <OfferText offer={shown} />}
      </Loaded>
    </GamePage>
  );
}
