/*
 * Draws the card about a student's departure from the university. With the details at hand,
 * transferFacts supplies the lines and each becomes one row; without them, a notice says that the
 * student was transferred and that the details are unavailable. The reminder that the decision is
 * made or cancelled at the registrar's desk follows in both cases.
 */
import Logout from '@mui/icons-material/Logout';
import { styled } from '@mui/material/styles';
import type { Transfer } from '../../../../core/server/endpoints/student_files';
import { MInfo } from '../../../kit/notices';
import { DCard, DFact } from '../../../shared/direction_page';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { transferFacts } from './student_facts';

interface TransferCardProps {
  /**
   * Only sets the gender of the sentence shown without details; the lines of a known transfer
   * don't depend on it.
   */
  woman: boolean;
  /** Null where the school doesn't tell. */
  transfer: Transfer | null;
}

/** Where a student went, and what was decided then. */
export function TransferCard({ woman, transfer }: TransferCardProps) {
  return (
    <DCard data-testid="acad-transfert">
      <Title>
        <Logout />
        Départ de l’université
      </Title>
      {transfer ? (
        transferFacts(transfer).map((fact) => <DFact key={fact.label} {...fact} />)
      ) : (
        <MInfo kind="info" data-testid="acad-transfert-indispo">
          {`${woman ? 'Étudiante transférée' : 'Étudiant transféré'} vers un autre établissement. Le détail du transfert est indisponible pour le moment.`}
        </MInfo>
      )}
      <div style={{ marginTop: 8 }}>
        <MInfo kind="info">
          La décision et son annulation se font au guichet de la scolarité, sur ordinateur.
        </MInfo>
      </div>
    </DCard>
  );
}

/**
 * Colour and size of the icon are set from here through the nested selector.
 */
const Title = styled('h2')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  margin: '0 0 6px',
  color: PK.ink,
  fontSize: 15,
  fontWeight: 800,
  '& svg': { color: StatusColors.alerteFg, fontSize: 18 },
});
