/*
 * Draws a card of shortcut tiles from a constant table that ties a section of the parent's space
 * to an icon and a French label. A tap passes the tile's section to `onOpen`, so the caller
 * decides how to get there and this component holds no state.
 */
import Assignment from '@mui/icons-material/AssignmentOutlined';
import Bolt from '@mui/icons-material/Bolt';
import ChatBubble from '@mui/icons-material/ChatBubbleOutlineOutlined';
import Description from '@mui/icons-material/DescriptionOutlined';
import Download from '@mui/icons-material/Download';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import NoteAdd from '@mui/icons-material/NoteAddOutlined';
import { ActionTile } from '../../../kit/action_tile';
import { Card2 } from '../../../kit/cards';
import type { Icon } from '../../../kit/icon';
import { Grid } from '../../../kit/layout';
import type { ParentSection } from '../../../shared/parent_space/parent_sections';
import { tonec } from '../../../theme/palette';

/**
 * Tiles appear in the order of these rows. The section also serves as React key and as test id
 * (`quick-rdv` for `rdv`), so a section may stand here only once.
 */
const actions: readonly (readonly [section: ParentSection, icon: Icon, label: string])[] = [
  ['nouveau-message', ChatBubble, 'Contacter l’établissement'],
  ['services', NoteAdd, 'Faire une demande'],
  ['rdv', EventAvailable, 'Prendre un rendez-vous'],
  ['documents', Download, 'Télécharger un document'],
  ['devoirs', Assignment, 'Consulter les devoirs'],
  ['notes', Description, 'Voir les bulletins'],
];

/** The ways to what families do most. */
export function QuickActions({ onOpen }: { onOpen: (section: ParentSection) => void }) {
  return (
    <Card2 icon={Bolt} color={tonec('#4F46E5')} title="Actions rapides">
      <Grid minTile={110} gap={8} most={3}>
        {actions.map(([section, icon, label]) => (
          <ActionTile
            key={section}
            data-testid={`quick-${section}`}
            icon={icon}
            label={label}
            onTap={() => onOpen(section)}
          />
        ))}
      </Grid>
    </Card2>
  );
}
