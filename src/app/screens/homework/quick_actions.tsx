/*
 * Draws a card of shortcuts. The first tile calls `onLog`, which leaves it to the owner to show
 * the class log, while the others leave for a section of the parent space through `goParent`.
 */
import Assignment from '@mui/icons-material/AssignmentOutlined';
import BarChart from '@mui/icons-material/BarChart';
import Download from '@mui/icons-material/Download';
import EventIcon from '@mui/icons-material/EventOutlined';
import Mail from '@mui/icons-material/MailOutlined';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { ActionTile } from '../../kit/action_tile';
import { Card2 } from '../../kit/cards';
import type { Icon } from '../../kit/icon';
import { Grid } from '../../kit/layout';
import { type ParentSection, useGoParent } from '../../shared/parent_space/parent_sections';
import type { AppState } from '../../state/app_state';

/**
 * Drawn in this order, after the tile of the log. The section is both where a tile leads and its
 * React key, so each section may stand here only once.
 */
const places: readonly (readonly [icon: Icon, label: string, section: ParentSection])[] = [
  [BarChart, 'Consulter les notes', 'notes'],
  [Download, 'Télécharger un document', 'documents'],
  [Mail, 'Contacter l’établissement', 'nouveau-message'],
  [EventIcon, 'Prendre un rendez-vous', 'rdv'],
  [Assignment, 'Mes demandes', 'demandes'],
];

/** From the homework of a child to what its family does next. */
export function QuickActions({ app, onLog }: { app: AppState; onLog: () => void }) {
  const goParent = useGoParent(app);
  return (
    <Card2 title="Actions rapides">
      <Grid minTile={140} gap={10} most={3}>
        <ActionTile icon={MenuBook} label="Voir le cahier de textes" onTap={onLog} />
        {places.map(([icon, label, section]) => (
          <ActionTile key={section} icon={icon} label={label} onTap={() => goParent(section)} />
        ))}
      </Grid>
    </Card2>
  );
}
