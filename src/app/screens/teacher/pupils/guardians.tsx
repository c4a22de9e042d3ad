/*
 * Lists the guardians of a pupil with their relationship, and offers a button to write to those
 * who can receive messages. The button only calls back; opening the message page is up to the
 * caller.
 */
import Chat from '@mui/icons-material/Chat';
import type { GuardianRecord } from '../../../../core/server/endpoints/taught_pupils';
import { text } from '../../../../core/server/readers';
import { MBtn } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { FactRow } from '../../../kit/list_row';
import { Nothing } from '../../../kit/notices';

interface GuardiansProps {
  guardians: readonly GuardianRecord[];
  /** To any of them: the message page offers them all. */
  onWrite: () => void;
}

/** Who answers for a pupil. How to reach them otherwise is not the teacher's to know. */
export function Guardians({ guardians, onWrite }: GuardiansProps) {
  // The button needs canWrite to be exactly true, so a missing or odd value shows "Pas de
  // messagerie" instead. The buttons share one callback that takes no guardian: whichever is
  // tapped, the message starts with the same recipients. The closing note about contact details
  // stays even when the list is empty.
  return (
    <Panel>
      {guardians.length === 0 && <Nothing>Aucun responsable enregistré.</Nothing>}
      {guardians.map(({ id, name, relationshipLabel, canWrite }) => (
        <FactRow
          key={text(id)}
          title={text(name)}
          text={text(relationshipLabel)}
          end={
            canWrite === true ? (
              <MBtn
                secondary
                compact
                icon={Chat}
                label="Écrire"
                data-testid={`ecrire-${text(id)}`}
                onTap={onWrite}
              />
            ) : (
              <Nothing sx={{ fontSize: 12 }}>Pas de messagerie</Nothing>
            )
          }
        />
      ))}
      <Nothing sx={{ marginTop: 1, fontSize: 12 }}>
        Les coordonnées des familles ne sont pas affichées : passez par la messagerie de l’établissement.
      </Nothing>
    </Panel>
  );
}
