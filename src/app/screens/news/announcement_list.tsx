/*
 * Draws the tabs, the search field and the level field, with the matching announcements below
 * them. It holds no choice of its own: each control passes a whole new choice to onChoice, with
 * one part replaced and the others copied. The controls follow the current choice at once, while
 * the rows are filtered with a deferred copy of it, so typing stays quick over a long list.
 */
import Campaign from '@mui/icons-material/CampaignOutlined';
import { styled } from '@mui/material/styles';
import { useDeferredValue } from 'react';
import type { Announcement } from '../../../core/server/endpoints/announcements';
import { ds } from '../../format/texts';
import { Card2 } from '../../kit/cards';
import { ChoiceField } from '../../kit/fields/choice_field';
import { SearchField } from '../../kit/fields/search_field';
import { EmptyState } from '../../kit/notices';
import { Tabs2 } from '../../kit/pill_tabs';
import type { AppState } from '../../state/app_state';
import { AnnouncementRow } from './announcement_row';
import { type Choice, categories, chosenAmong, levelCodes } from './announcements';

interface AnnouncementListProps {
  app: AppState;
  announcements: readonly Announcement[];
  tablet: boolean;
  choice: Choice;
  onChoice: (choice: Choice) => void;
  /** The same function at each redraw. */
  onOpen: (announcement: Announcement) => void;
}

/** The announcements that the choice above them keeps. */
export function AnnouncementList(props: AnnouncementListProps) {
  const { app, announcements, tablet, choice, onChoice, onOpen } = props;
  // The key that was typed shows before the list follows.
  const shown = chosenAmong(announcements, useDeferredValue(choice));
  // Taken from all announcements, not from the rows shown, so choosing one level does not remove
  // the others from the field. The field also stays while a level is chosen, even if no
  // announcement carries levels any more; otherwise that filter could not be undone.
  const levels = levelCodes(announcements);
  // Tabs are known by their place, so the code is looked up both ways in categories: the code
  // SORTIE selects place 1, and a tap on place 1 gives SORTIE back.
  const controls = (
    <>
      <Tabs2
        filled={!tablet}
        items={categories.map(([, label]) => [label, 0])}
        selected={categories.findIndex(([code]) => code === choice.category)}
        onSelect={(place) => onChoice({ ...choice, category: categories[place]![0] })}
      />
      <Filters>
        <SearchField
          data-testid="ann-search"
          hint="Rechercher une annonce…"
          value={choice.query}
          onChange={(query) => onChoice({ ...choice, query })}
        />
        {(levels.length > 0 || choice.level) && (
          <ChoiceField
            label="Niveau"
            options={[['', 'Tous les niveaux'], ...levels.map((code) => [code, code] as const)]}
            value={choice.level}
            onChange={(level) => onChoice({ ...choice, level })}
          />
        )}
      </Filters>
    </>
  );
  // Rows are keyed by identifier so that they keep their identity when the filter moves them; the
  // place serves only for an announcement without one.
  return (
    <>
      {tablet ? <Card2>{controls}</Card2> : controls}
      <Rows>
        {shown.map((announcement, place) => (
          <AnnouncementRow key={ds(announcement.id) || place} {...{ app, announcement, tablet, onOpen }} />
        ))}
        {shown.length === 0 && <Empty any={announcements.length > 0} />}
      </Rows>
    </>
  );
}

/**
 * Tells a filter that matches nothing from a list that holds nothing: any says whether there were
 * announcements before filtering.
 */
function Empty({ any }: { any: boolean }) {
  return any ? (
    <EmptyState
      icon={Campaign}
      title="Aucune annonce ne correspond"
      text="Changez de catégorie ou effacez la recherche."
    />
  ) : (
    <EmptyState
      icon={Campaign}
      title="Aucune annonce pour le moment"
      text="Les informations de l’établissement apparaîtront ici dès leur publication."
    />
  );
}

/**
 * From 600 pixels the two fields share a line, the search taking three fifths of the room left by
 * the gap.
 */
const Filters = styled('div')({
  display: 'grid',
  gap: 10,
  margin: '12px 0',
  '@media (min-width: 600px)': { gridTemplateColumns: '3fr 2fr', marginBottom: 0 },
});

const Rows = styled('div')({ margin: '14px 0 4px' });
