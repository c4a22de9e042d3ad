/*
 * Shows the justifications already sent, below a title that stays in place whatever the loading
 * does. The state of `sent` picks a progress bar, a notice of failure or the list. Data in doubt
 * is still listed, under a banner that can call `reload`. The wording of a title and the look of a
 * decision come from helpers shared with other code.
 */
import LinearProgress from '@mui/material/LinearProgress';
import { styled } from '@mui/material/styles';
import { type Child, childName } from '../../../../core/rules/children';
import type { Justification } from '../../../../core/server/endpoints/attendance';
import { text } from '../../../../core/server/readers';
import type { Loading } from '../../../exchange/page_load';
import { Panel } from '../../../kit/cards';
import { Tag } from '../../../kit/marks';
import { Nothing, StaleBanner } from '../../../kit/notices';
import { decisionOf } from '../../../shared/justify/reasons';
import { PK } from '../../../theme/palette';
import { titleOf } from './justification';

interface SentJustificationsProps {
  kids: readonly Child[];
  /**
   * `data`, `savedAt` and `doubt` are read once the state is 'shown'; a null `doubt` means no
   * banner.
   */
  sent: Loading<Justification[]>;
  reload: () => Promise<void>;
}

/** What the family sent before, with the decisions of the establishment. */
export function SentJustifications({ kids, sent, reload }: SentJustificationsProps) {
  return (
    <>
      <Title>Justificatifs envoyés</Title>
      {sent.state === 'waiting' && <LinearProgress aria-label="Chargement" />}
      {sent.state === 'failed' && <Nothing>Liste indisponible pour le moment.</Nothing>}
      {sent.state === 'shown' && (
        <>
          {sent.doubt !== null && (
            <StaleBanner savedAt={sent.savedAt} doubt={sent.doubt} onRetry={() => void reload()} />
          )}
          <List kids={kids} justifications={sent.data} />
        </>
      )}
    </>
  );
}

function List({ kids, justifications }: { kids: readonly Child[]; justifications: Justification[] }) {
  // An empty list that did arrive gets its own words, distinct from those for a failed load.
  if (justifications.length === 0) return <Nothing>Aucun justificatif envoyé.</Nothing>;
  // Keeps the order it is given. The reference serves as the key, so it must differ between
  // justifications; `withSent` keeps to this by dropping the older one with the same reference.
  return justifications.map((one) => {
    // A justification can name a child that is not among `kids`; it is still listed, with the name
    // left blank.
    const child = kids.find(({ studentId }) => studentId === one.studentId);
    // The reason for a decision appears when there is one. The status COMPLEMENT_DEMANDE also asks
    // the family to send the justification again.
    return (
      <Card key={text(one.ref)}>
        <div>
          <b>{titleOf(one)}</b>
          <small>{`${text(one.ref)} · ${child ? childName(child) : ''}`}</small>
          {text(one.decisionReason) && <small>{text(one.decisionReason)}</small>}
          {one.status === 'COMPLEMENT_DEMANDE' && (
            <small>Envoyez ce justificatif de nouveau ci-dessus, avec ce qui est demandé.</small>
          )}
        </div>
        <Tag {...decisionOf(one.status)} />
      </Card>
    );
  });
}

const Title = styled('h2')({ margin: '28px 0 10px', color: PK.ink, fontSize: 17, fontWeight: 800 });

/**
 * A basis of 9em with a minimum width of 0 lets the words fill the row, yet shrink and wrap when a
 * long one would push past the card.
 */
const Card = styled(Panel)({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'flex-start',
  gap: 10,
  marginBottom: 10,
  // The decision goes under words that it would leave too little room.
  '& > div': { flex: '1 1 9em', minWidth: 0 },
  '& b': { color: PK.ink, fontSize: 14.5, fontWeight: 600 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
  '& > span': { flex: 'none', whiteSpace: 'nowrap' },
});
