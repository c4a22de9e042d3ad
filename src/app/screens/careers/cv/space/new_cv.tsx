/*
 * Asks for the name of a new CV and hands it to the create action shared with the cards. The text
 * as typed lives in local state, and its trimmed form is what gets sent. The button and the
 * submission of the form use the same function, which exists only while a creation is allowed. At
 * the limit, a bar that states it takes the button's place.
 */
import Add from '@mui/icons-material/Add';
import NoteAdd from '@mui/icons-material/NoteAddOutlined';
import TextField from '@mui/material/TextField';
import { useState } from 'react';
import { Fields } from '../../../../kit/fields/fields';
import { submits } from '../../../../kit/fields/submits';
import { GameStack } from '../../../../shared/game/game_cols';
import { BigButton, GameCard } from '../../../../shared/game/game_pieces';
import { careersBlue, StateBar } from '../../careers_pieces';
import { CvNote, CvTitle } from '../cv_pieces';
import type { CvVersionActions } from './use_cv_versions';

interface NewCvProps {
  max: number;
  /** There are as many as there may be. */
  full: boolean;
  actions: CvVersionActions;
}

export function NewCv({ max, full, actions }: NewCvProps) {
  const [name, setName] = useState('');
  // A name made of spaces counts as none, and "  Stage " is sent as "Stage".
  const title = name.trim();
  // Another name may have been begun meanwhile.
  const created = () => setName((now) => (now === name ? '' : now));
  // Both ways to create hang on this condition. Submitting with the keyboard does nothing while
  // create is undefined, so it can't go past the limit or start a second request during the first.
  const ready = !full && !actions.busy && title !== '';
  const create = ready ? () => void actions.create(title, created) : undefined;
  return (
    <GameCard>
      <form onSubmit={submits(() => create?.())}>
        <GameStack>
          <CvTitle icon={NoteAdd}>Nouveau CV</CvTitle>
          <Fields sending={false} gap={10}>
            <CvNote>Donnez-lui un nom qui vous parle : il n’apparaît pas sur le CV.</CvNote>
            <TextField
              placeholder="Exemple : CV stage marketing"
              value={name}
              onChange={({ target }) => setName(target.value)}
              slotProps={{
                htmlInput: { 'aria-label': 'Nom du CV', 'data-testid': 'cv-nouveau-nom', maxLength: 80 },
              }}
            />
          </Fields>
          {full ? (
            <StateBar data-testid="cv-creer">{`${max} versions au plus`}</StateBar>
          ) : (
            <BigButton
              label="Créer mon CV"
              icon={Add}
              color={careersBlue}
              busy={actions.awaits('cv-creer')}
              onTap={create}
              data-testid="cv-creer"
            />
          )}
        </GameStack>
      </form>
    </GameCard>
  );
}
