/*
 * Draws the home tiles that lead a pupil to other sections. A fixed list holds what each tile
 * opens, its look and its French wording; the component maps that list to a grid, and a tap hands
 * the section to day.open, which comes with the day it is given. No state is kept here, so a new
 * way in is one more entry in the list.
 */
import AssignmentTurnedIn from '@mui/icons-material/AssignmentTurnedInOutlined';
import BarChart from '@mui/icons-material/BarChart';
import ChevronRight from '@mui/icons-material/ChevronRight';
import Folder from '@mui/icons-material/FolderOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { fewLines, oneLine } from '../../../kit/cut_text';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { Grid } from '../../../kit/layout';
import { PK, tonec } from '../../../theme/palette';
import type { PupilSection } from '../sections';
import type { PupilDay } from './pupil_day';

interface Shortcut {
  /**
   * Used three times: for what a tap opens, as the React key and as the end of the test id
   * ("student-short-notes"). Two entries must therefore not share a section.
   */
  section: PupilSection;
  icon: Icon;
  color: string;
  title: string;
  text: string;
}

/**
 * The order here is the order on the screen. Each tonec call runs once, when the module loads, and
 * not at each drawing.
 */
const shortcuts: readonly Shortcut[] = [
  {
    section: 'edt',
    icon: MenuBook,
    color: tonec('#2563EB'),
    title: 'Mes cours',
    text: 'Voir mon emploi du temps',
  },
  {
    section: 'devoirs',
    icon: AssignmentTurnedIn,
    color: tonec('#16A34A'),
    title: 'Mes devoirs',
    text: 'Voir mes devoirs du moment',
  },
  {
    section: 'notes',
    icon: BarChart,
    color: tonec('#7C3AED'),
    title: 'Mes notes',
    text: 'Consulter mes résultats',
  },
  {
    section: 'documents',
    icon: Folder,
    color: tonec('#EA580C'),
    title: 'Mes documents',
    text: 'Accéder à mes fichiers',
  },
];

/** The ways to what a pupil opens most. */
export function Shortcuts({ day }: { day: PupilDay }) {
  return (
    <Grid minTile={105} gap={10} most={4}>
      {shortcuts.map(({ section, icon, color, title, text }) => (
        <Tile key={section} data-testid={`student-short-${section}`} onClick={() => day.open(section)}>
          <span>
            <IconTile icon={icon} color={color} size={38} />
            <ChevronRight />
          </span>
          <b>{title}</b>
          <small>{text}</small>
        </Tile>
      ))}
    </Grid>
  );
}

/**
 * ButtonBase centres its content by default, so the tile has to stretch it and start from the
 * left. The faint colour reaches the chevron, which inherits it; the title and the text set their
 * own.
 */
const Tile = styled(ButtonBase)({
  flexDirection: 'column',
  alignItems: 'stretch',
  justifyContent: 'flex-start',
  gap: 6,
  padding: 12,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  color: PK.faint,
  textAlign: 'left',
  '& > span': { display: 'flex', alignItems: 'center', justifyContent: 'space-between' },
  '& > b': { ...oneLine, color: PK.ink, fontSize: 13.5, fontWeight: 800 },
  '& > small': { ...fewLines(2), color: PK.muted, fontSize: 12.5 },
});
