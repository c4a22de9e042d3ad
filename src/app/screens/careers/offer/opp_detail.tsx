import Share from '@mui/icons-material/ShareOutlined';
import IconButton from '@mui/material/IconButton';
import Tooltip from '@mui/material/Tooltip';
import { carrOffer } from '../../../../core/server/endpoints/careers';
import { Loaded } from '../../../exchange/load_frame';
import { usePageLoad } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { useSnack } from '../../../navigation/messenger_host';
import { GamePage } from '../../../shared/game/game_page';
import type { AppState } from '../../../state/app_state';
import type { Bookmarks } from '../bookmarks';
import { AnswerBar } from './answer_bar';
import { OfferText } from './offer_text';

interface OppDetailProps {
  app: AppState;
  id: string;
  bookmarks: Bookmarks;
}

/** One offer, whole, and the ways to answer it. */
export function OppDetail({ app, id, bookmarks }: OppDetailProps) {
  const snack = useSnack();
  const reads = usePageLoad(app, async (api) => {
    const askedAt = Date.now();
    return { offer: await carrOffer(api, id), askedAt };
  });
  const { loading, reload } = reads;
  if (loading.state !== 'shown') {
    return (
      <GamePage title="Offre" backTestId="opp-retour">
        <Loaded title="Offre" page={reads}>
          {() => null}
        </Loaded>
      </GamePage>
    );
  }
  const { offer, askedAt } = loading.data;
  const share = async () => {
    await app.platform.clipboard.write(`${ds(offer.title)} - ${ds(offer.orgName)}`);
    snack.show('Offre copiée : vous pouvez la coller dans un message.');
  };
  return (
    <GamePage
      title="Offre"
      subtitle={ds(offer.publishedLabel)}
      backTestId="opp-retour"
      actions={
        <Tooltip title="Partager l’offre">
          <IconButton
            color="inherit"
            data-testid="opp-partager"
            onClick={() => void share().catch(snack.error)}
          >
            <Share />
          </IconButton>
        </Tooltip>
      }
      foot={
        <AnswerBar
          app={app}
          id={id}
          offer={offer}
          askedAt={askedAt}
          bookmarks={bookmarks}
          onAnswered={(answered) =>
            void reload((data) => ({ ...data, offer: { ...data.offer, ...answered } }))
          }
        />
      }
    >
      <Loaded title="Offre" page={reads}>
        {() => <OfferText offer={offer} />}
      </Loaded>
    </GamePage>
  );
}
