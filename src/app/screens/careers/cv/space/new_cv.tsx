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

interface NewCvProps {
  max: number;
  /** There are as many as there may be. */
  full: boolean;
  busy: boolean;
  onCreate: (title: string, created: () => void) => Promise<unknown>;
}

export function NewCv({ max, full, busy, onCreate }: NewCvProps) {
  const [name, setName] = useState('');
  const title = name.trim();
  const ready = !full && !busy && title !== '';
  const create = ready ? () => void onCreate(title, () => setName('')) : undefined;
  return (
    <GameCard>
      <form onSubmit={submits(() => create?.())}>
        <GameStack>
          <CvTitle icon={NoteAdd}>Nouveau CV</CvTitle>
          <Fields sending={busy} gap={10}>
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
              onTap={create}
              data-testid="cv-creer"
            />
          )}
        </GameStack>
      </form>
    </GameCard>
  );
}
