/*
 * Asks for a reason and an optional comment, and sends them as a report on one offer. The values,
 * the draft, the error and the busy state all belong to useForm; this code supplies the calls to
 * the server and draws the fields. Once a report is through, the sheet closes and the page beneath
 * shows the thanks.
 */
import Flag from '@mui/icons-material/FlagOutlined';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import { styled } from '@mui/material/styles';
import { carrOffer, carrReport, type OfferWhole } from '../../../../core/server/endpoints/careers';
import { useForm } from '../../../exchange/use_form';
import { ds, joined } from '../../../format/texts';
import { SheetFrame } from '../../../kit/dialogs/dialog_frames';
import { Fields } from '../../../kit/fields/fields';
import { LongText } from '../../../kit/fields/long_text';
import { RadioRows } from '../../../kit/fields/radio_rows';
import { AcadInfo } from '../../../kit/notices';
import { RestoredDraft } from '../../../kit/restored_draft';
import { usePage } from '../../../navigation/navigator';
import { BigButton } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, PK } from '../../../theme/palette';
import { CareersError, careersFailure } from '../careers_pieces';

/**
 * The value is what is sent to the server, and the test id is built from it: ARGENT gives
 * opp-motif-ARGENT. Renaming a value therefore changes both.
 */
const reasons = [
  {
    value: 'ARGENT',
    title: 'On me demande de l’argent',
    text: 'Frais de dossier, caution, formation ou matériel payants',
  },
  { value: 'TROMPEUSE', title: 'Offre trompeuse ou fausse entreprise' },
  { value: 'PROPOS', title: 'Propos ou demande déplacés' },
  { value: 'AUTRE', title: 'Autre raison' },
].map((row) => ({ ...row, 'data-testid': `opp-motif-${row.value}` }));

/** "Développeur (H/F)" is "Développeur" to who speaks of it. */
const shortTitle = (title: string) => (title.endsWith(')') ? title.replace(/\s*\(.*$/s, '') : title);

/** Tells the university of an offer that is not what it should be. Closes with what to answer the student. */
export function ReportSheet({ app, offer }: { app: AppState; offer: OfferWhole }) {
  const page = usePage();
  const id = ds(offer.id);
  // The offer's id is part of the form's key, so what is typed about one offer is kept apart from
  // another.
  const form = useForm(app, `signalement ${id}`, {
    blank: () => ({ reason: '', comment: '' }),
    post: (api, report: { reason: string; comment?: string }) => carrReport(api, id, report),
    // Reads the offer afresh to learn whether a report stands, which settles the matter when the
    // answer to the post itself was lost.
    look: async (api) => (await carrOffer(api, id)).reported === true,
    // The school's own words come first, and the fixed sentence is used where it sent none.
    told: ({ message }) => ds(message) || 'Signalement envoyé. Merci.',
    after: () => page.close(),
  });
  const { reason, comment } = form.values;
  const send = () => {
    const written = comment.trim();
    // A comment of nothing but spaces is left out of the body altogether: "  " sends { reason }
    // alone, and " Madame " sends "Madame".
    form.send({ reason, ...(written && { comment: written }) });
  };
  // Names a company only where the issuer is known to be one; a missing or other kind gets the
  // neutral wording.
  const author = offer.issuerKind === 'ENTREPRISE' ? 'L’entreprise' : 'L’auteur de l’offre';
  // The fields are locked while the report is sent. The button gets false in place of send until a
  // reason is chosen, the blank reason being the empty text.
  return (
    <SheetFrame title="Signaler cette offre">
      <Under>{joined(shortTitle(ds(offer.title)), ds(offer.orgName))}</Under>
      {form.error !== null && <CareersError>{careersFailure(form.error)}</CareersError>}
      <Fields sending={form.busy}>
        <RestoredDraft data-testid="opp-signal-draft" draft={form} />
        <RadioRows
          name="Raison"
          rows={reasons}
          value={reason}
          onChange={(chosen) => form.change({ reason: chosen })}
        />
        <LongText
          name="Ce qui s’est passé"
          hint="Expliquez ce qui s’est passé : qui, quand, quelle somme…"
          note="Facultatif · 500 caractères au plus"
          uncounted
          rows={[3, 5]}
          longest={500}
          value={comment}
          onChange={(typed) => form.change({ comment: typed })}
          data-testid="opp-signal-commentaire"
        />
      </Fields>
      <Note>
        <AcadInfo icon={VisibilityOff} fg={fgc('#1E3A8A')} bg={fillc('#EAF0FD')} data-testid="opp-anonymat">
          {`${author} ne saura pas qui l’a signalée. Votre université et l’éditeur reçoivent le signalement.`}
        </AcadInfo>
      </Note>
      <BigButton
        icon={Flag}
        color="#B9302A"
        label="Envoyer le signalement"
        busy={form.busy}
        onTap={reason !== '' && send}
        data-testid="opp-signal-envoyer"
      />
    </SheetFrame>
  );
}

const Under = styled('p')({ margin: '4px 0 12px', color: PK.sub, fontSize: 15 });

const Note = styled('div')({ marginTop: 12 });
