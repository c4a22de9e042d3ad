/*
 * Shows one CV as a card: its upper part opens the editor, and the row below offers the PDF, a
 * copy and the removal. The buttons share the Action component, which takes its progress and its
 * disabled state from the actions given by the list. The card keeps no state of its own, so what
 * it shows follows the version and the actions it receives.
 */
import Article from '@mui/icons-material/ArticleOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import ContentCopy from '@mui/icons-material/ContentCopyOutlined';
import DeleteOutline from '@mui/icons-material/DeleteOutlineOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import Button from '@mui/material/Button';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CvVersion } from '../../../../../core/server/endpoints/careers';
import { ds, joined, unbroken } from '../../../../format/texts';
import { named } from '../../../../kit/buttons';
import type { Icon } from '../../../../kit/icon';
import { gameInk, gameMuted } from '../../../../shared/game/game_colors';
import { GameCard } from '../../../../shared/game/game_pieces';
import { careersBlue, careersRed } from '../../careers_pieces';
import { cvModified } from '../cv_words';
import type { CvVersionActions } from './use_cv_versions';

interface VersionCardProps {
  version: CvVersion;
  /** There is no room for a copy. */
  full: boolean;
  actions: CvVersionActions;
}

export function VersionCard({ version, full, actions }: VersionCardProps) {
  const id = ds(version.id);
  /** The university names it: not known yet of a CV that was just made. */
  const label = ds(version.templateLabel);
  return (
    <GameCard data-testid={`cv-version-${id}`}>
      <Opening onClick={() => void actions.open(id)}>
        <Article />
        <span>
          <b>{ds(version.title)}</b>
          <small>
            {joined(label && `Modèle ${label}`, unbroken(`modifié ${cvModified(version.updatedAt)}`))}
          </small>
        </span>
        <ChevronRight />
      </Opening>
      <Buttons>
        <Action
          name={`cv-pdf-${id}`}
          label="PDF"
          version={version}
          icon={PictureAsPdf}
          actions={actions}
          onTap={() => void actions.openPdf(version)}
        />
        <Action
          name={`cv-dupliquer-${id}`}
          label="Dupliquer"
          version={version}
          icon={ContentCopy}
          actions={actions}
          onTap={!full && (() => void actions.duplicate(version))}
        />
        <RemoveVersion version={version} actions={actions} />
      </Buttons>
    </GameCard>
  );
}

/**
 * Takes no full: a removal stays possible at the limit, where it is what makes room for another
 * CV.
 */
export function RemoveVersion({ version, actions }: Omit<VersionCardProps, 'full'>) {
  return (
    <Action
      name={`cv-supprimer-${ds(version.id)}`}
      label="Supprimer"
      version={version}
      icon={DeleteOutline}
      color={careersRed}
      actions={actions}
      onTap={() => void actions.remove(version)}
    />
  );
}

interface ActionProps {
  /**
   * Serves both as the test id and as the key that awaits compares with the last pressed button.
   * It must equal the string set in useCvVersions, such as cv-pdf-7 for the CV 7; otherwise the
   * button would be disabled during its own request without showing any progress.
   */
  name: string;
  label: string;
  version: CvVersion;
  icon: Icon;
  color?: string;
  actions: CvVersionActions;
  /**
   * False where the action can't be had, as for a copy when the list is full: the button keeps its
   * place but is disabled.
   */
  onTap: (() => void) | false;
}

/** One of the buttons of a CV: while the answer to any of them is awaited, none can be pressed. */
const Action = ({ name, label, version, icon: ActionIcon, color, actions, onTap }: ActionProps) => (
  <Button
    {...named(label, ds(version.title))}
    startIcon={<ActionIcon />}
    loading={actions.awaits(name)}
    loadingPosition="start"
    disabled={actions.busy || !onTap}
    onClick={onTap || undefined}
    data-testid={name}
    sx={{ color }}
  />
);

/**
 * The icons are styled by position: the first svg is the large blue one, and the chevron keeps the
 * muted colour. The text takes the width between them; with minWidth 0 it can shrink, so a long
 * title wraps instead of pushing the chevron out.
 */
const Opening = styled(ButtonBase)({
  justifyContent: 'flex-start',
  gap: 12,
  width: '100%',
  minHeight: 48,
  borderRadius: 12,
  textAlign: 'left',
  '& > span:first-of-type': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& > svg': { flex: 'none', color: gameMuted },
  '& > svg:first-of-type': { color: careersBlue, fontSize: 30 },
  '& b': { display: 'block', color: gameInk, fontSize: 16.5, fontWeight: 800 },
  '& small': { color: gameMuted, fontSize: 13.5 },
});

/**
 * The gap is 0 between wrapped rows and 4px between neighbours.
 */
const Buttons = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0 4px', marginTop: 4 });
