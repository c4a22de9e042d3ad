/*
 * Offers each entry of `APP_MODES` as a card with a radio button, and tints the card of the
 * current mode. The choice itself belongs to the caller, which passes `mode` and receives changes.
 */
import Card from '@mui/material/Card';
import FormControlLabel from '@mui/material/FormControlLabel';
import Radio from '@mui/material/Radio';
import RadioGroup from '@mui/material/RadioGroup';
import { styled } from '@mui/material/styles';
import { APP_MODES, type AppMode, modeLabel } from '../../../core/rules/app_mode';
import { alpha, PK, PRIMARY } from '../../theme/palette';

/**
 * Typed as a full `Record`, so a mode added to `AppMode` doesn't compile until it has a text here.
 */
const USES: Record<AppMode, string> = {
  portail:
    'Tablette ou téléphone de l’établissement, enregistré par un code (lecture des badges, hors ligne).',
  enseignant: 'Mes classes et l’appel rapide, y compris hors ligne.',
  parent: 'Présences, documents et notifications de mes enfants (en ligne).',
  eleve: 'Mon emploi du temps, mes devoirs, mes notes (en ligne).',
};

interface ModeChoiceProps {
  mode: AppMode;
  onChange: (mode: AppMode) => void;
  /** The id of the title above. */
  titledBy: string;
}

/** How this device will be used. */
export function ModeChoice({ mode, onChange, titledBy }: ModeChoiceProps) {
  // The group only gets the value; changes come from the rows, where `each` is already an
  // `AppMode` and needs no cast from the event's string.
  return (
    <RadioGroup value={mode} aria-labelledby={titledBy} sx={{ gap: 1 }}>
      {APP_MODES.map((each) => (
        <Card key={each} sx={each === mode ? { backgroundColor: alpha(PRIMARY, 0.07) } : undefined}>
          <Row
            data-testid={`mode-${each}`}
            value={each}
            control={<Radio />}
            onChange={() => onChange(each)}
            label={
              <>
                <strong>{modeLabel(each, false)}</strong>
                {USES[each]}
              </>
            }
          />
        </Card>
      ))}
    </RadioGroup>
  );
}

/**
 * The zero margin replaces the negative left one that MUI gives this label, which would pull the
 * radio towards the card's edge.
 */
const Row = styled(FormControlLabel)({
  display: 'flex',
  margin: 0,
  padding: '8px 14px 8px 6px',
  '& .MuiFormControlLabel-label': { color: PK.body, fontSize: 14, lineHeight: 1.4 },
  '& strong': { display: 'block', color: PK.ink, fontSize: 16, fontWeight: 600 },
});
