/*
 * Shows the step before sending: what goes to the organisation, what is never sent, and the box by
 * which the student agrees. It keeps no state: `agreed` comes from the parent, and a tap asks for
 * its opposite through `onAgree`. The CV and the letter are described from the same values that
 * the parent puts in the body.
 */
import CheckCircle from '@mui/icons-material/CheckCircleOutlineOutlined';
import Lock from '@mui/icons-material/LockOutlined';
import Send from '@mui/icons-material/SendOutlined';
import VisibilityOff from '@mui/icons-material/VisibilityOffOutlined';
import { styled } from '@mui/material/styles';
import type { OfferWhole } from '../../../../core/server/endpoints/careers';
import { list, object } from '../../../../core/server/readers';
import { groupInt } from '../../../format/amounts';
import { ds } from '../../../format/texts';
import { CheckRow } from '../../../kit/check_row';
import { gameInk } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import { GameCard } from '../../../shared/game/game_pieces';
import type { AppState } from '../../../state/app_state';
import { linec, PK } from '../../../theme/palette';
import { careersGreen } from '../careers_pieces';
import type { ChosenCv, Cvs, Letter } from './application';

interface CheckStepProps {
  app: AppState;
  offer: OfferWhole;
  /**
   * Not null, as the page shows this step only while there is a CV.
   */
  cv: ChosenCv;
  cvs: Cvs;
  letter: Letter;
  agreed: boolean;
  onAgree: (agreed: boolean) => void;
}

/** All that leaves, and all that never does, before the student agrees. */
export function CheckStep({ app, offer, cv, cvs, letter, agreed, onAgree }: CheckStepProps) {
  const { programName, level } = object<{ programName?: unknown; level?: unknown }>(offer.profile);
  // Labels are paired with the rows of `sent` by position: 0 is the name, 3 the letter. Changing
  // the order of either alone would put one item's label over another's value.
  const labels = list(offer.shared);
  // The local labels also serve as React keys, so they must stay distinct whatever the offer's
  // labels say.
  const sent = [
    ['Nom et prénom', app.userName ?? ''],
    ['Université, mention et niveau', `${ds(offer.schoolName)} · ${ds(programName)} · ${ds(level)}`],
    ['Votre CV', cvName(cv, cvs)],
    ['Votre lettre de motivation', letterName(letter)],
  ];
  // Every kind other than 'ENTREPRISE', a missing one included, is worded as a school.
  const receiver = offer.issuerKind === 'ENTREPRISE' ? 'l’entreprise' : 'l’établissement';
  return (
    <GameStack>
      <GameCard data-testid="opp-partage">
        <Title>
          <Send />
          {`Envoyé à ${ds(offer.orgName)}`}
        </Title>
        {sent.map(([label, value], place) => (
          <Row key={label}>
            <CheckCircle sx={{ color: careersGreen }} />
            <span>
              <b style={{ color: careersGreen }}>{ds(labels[place], label)}</b>
              <small>{value}</small>
            </span>
          </Row>
        ))}
      </GameCard>
      <GameCard data-testid="opp-jamais">
        <Title>
          <Lock />
          Jamais envoyé
        </Title>
        {list(offer.neverShared).map((kept) => (
          <Row key={ds(kept)}>
            <VisibilityOff sx={{ color: PK.sub }} />
            <span>{ds(kept)}</span>
          </Row>
        ))}
      </GameCard>
      <CheckRow
        id="accord"
        title={`J’envoie ces éléments à ${receiver}`}
        text="Vous pourrez retirer votre candidature tant qu’elle n’est pas retenue."
        checked={agreed}
        free
        onToggle={() => onAgree(!agreed)}
        data-testid="opp-accord"
      />
    </GameStack>
  );
}

/**
 * Looks only in the list of the CV's own kind, since a version and a file may share an identifier.
 * Both sides are compared as text, because `ChosenCv` holds its identifier as a string.
 */
function cvName(cv: ChosenCv, { versions, files }: Cvs): string {
  if ('file' in cv) return ds(files.find(({ id }) => ds(id) === cv.file)?.filename);
  const title = ds(versions.find(({ id }) => ds(id) === cv.version)?.title);
  return `« ${title} » (PDF créé à l’envoi)`;
}

/**
 * Counts the trimmed text, which is what `applicationBody` sends: ' Madame, ' counts 7 here,
 * against 9 under the field where it was typed.
 */
const letterName = ({ typed, text, file }: Letter): string =>
  typed ? `${groupInt(text.trim().length)} caractères` : ds(file?.filename);

const Title = styled('h2')({
  display: 'flex',
  alignItems: 'center',
  gap: 10,
  margin: '0 0 4px',
  color: gameInk,
  fontSize: 17,
  fontWeight: 800,
});

/**
 * `minWidth: 0` lets the text column shrink and `anywhere` breaks long words, so a long file name
 * wraps instead of widening the row.
 */
const Row = styled('div')({
  display: 'flex',
  gap: 10,
  padding: '10px 0',
  color: gameInk,
  '& + &': { borderTop: `1px solid ${linec('#E2E8F2')}` },
  '& > svg': { flex: 'none' },
  '& > span': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& small': { display: 'block', color: PK.sub, fontSize: 15 },
});
