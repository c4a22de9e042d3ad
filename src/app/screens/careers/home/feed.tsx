/*
 * Lists the offers marked for this student, under a line of filter chips and a reminder of the
 * programme and level they were chosen for. The chosen group belongs to the parent: a chip reports
 * its code through onGroup, and the new group comes back as a prop and narrows the list. Filtering
 * is done here on the answer already read, so a change of group asks nothing of the server in this
 * component. Each card gets a reload of its own, made from the offer's identifier.
 */
import AutoAwesome from '@mui/icons-material/AutoAwesomeOutlined';
import WorkOutline from '@mui/icons-material/WorkOutlineOutlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { OfferInList, Offers } from '../../../../core/server/endpoints/careers';
import { object, objects } from '../../../../core/server/readers';
import type { Reload } from '../../../exchange/use_page_load';
import { ds } from '../../../format/texts';
import { ChoiceChip } from '../../../kit/choice_chip';
import { fewLines } from '../../../kit/cut_text';
import { LongList } from '../../../kit/long_list';
import { EmptyState } from '../../../kit/notices';
import { ScrollingLine } from '../../../kit/scrolling_line';
import { gameInk } from '../../../shared/game/game_colors';
import { GameStack } from '../../../shared/game/game_cols';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { careersBlue } from '../careers_pieces';
import { OfferCard } from './offer_card';

interface FeedProps {
  app: AppState;
  answer: Offers;
  /** For one offer, by its identifier. */
  reloadOffer: (id: string) => Reload<OfferInList>;
  /**
   * Either ALL or the group code of an offer, as in the chips below.
   */
  group: string;
  onGroup: (group: string) => void;
  onOffer: (offer: OfferInList) => void;
  onPreferences: () => void;
}

/** What was chosen for this student, by group. */
export function Feed(props: FeedProps) {
  const { app, answer, reloadOffer, group, onGroup, onOffer, onPreferences } = props;
  // An offer whose forYou is missing or anything but true is left out here, and so from the counts
  // as well as from each group.
  const forYou = objects<OfferInList>(answer.offers).filter((offer) => offer.forYou === true);
  const inGroup = (code: string) => forYou.filter((offer) => offer.group === code);
  // A code that no offer carries gives an empty list, which brings up the empty state.
  const shown = group === 'ALL' ? forYou : inGroup(group);
  const { programName, level } = object<{ programName?: unknown; level?: unknown }>(answer.profile);
  // The numbers are counted over forYou and not over shown, so they stay put when the filter
  // changes. With five offers, three in STAGES and one in EMPLOIS, the chips read "Toutes 5",
  // "Stages 3" and "Emplois 1". An offer with a group outside these codes is found under ALL
  // alone.
  const groups = [
    ['ALL', `Toutes ${forYou.length}`],
    ['STAGES', `Stages ${inGroup('STAGES').length}`],
    ['EMPLOIS', `Emplois ${inGroup('EMPLOIS').length}`],
    ['AUTRES', 'Autres'],
  ] as const;
  return (
    <GameStack>
      <ScrollingLine>
        {groups.map(([code, label]) => (
          <ChoiceChip
            key={code}
            label={label}
            color={careersBlue}
            chosen={code === group}
            onTap={() => onGroup(code)}
            data-testid={`opp-filtre-${code}`}
          />
        ))}
      </ScrollingLine>
      <ForWhom data-testid="opp-pour-vous">
        <AutoAwesome sx={{ color: careersBlue }} />
        <span>
          Pour <b>{`${ds(programName)} · ${ds(level)}`}</b> et vos choix
        </span>
        <Button onClick={onPreferences} data-testid="opp-modifier" sx={{ fontWeight: 800 }}>
          Modifier
        </Button>
      </ForWhom>
      {shown.length === 0 && (
        <EmptyState
          icon={WorkOutline}
          title="Aucune offre pour le moment"
          text="Les offres de votre université qui vous correspondent apparaissent ici. Vous pouvez ajuster vos choix avec « Modifier »."
          data-testid="opp-vide"
        />
      )}
      <LongList items={shown} of={group}>
        {(offer) => (
          <OfferCard
            key={ds(offer.id)}
            app={app}
            offer={offer}
            reload={reloadOffer(ds(offer.id))}
            onOpen={() => onOffer(offer)}
          />
        )}
      </LongList>
    </GameStack>
  );
}

/**
 * The sentence takes the free width and, with minWidth 0, can become narrower than its content,
 * which keeps the icon and the button on the same line.
 */
const ForWhom = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  color: PK.sub,
  fontSize: 14,
  '& > span': { ...fewLines(2), flex: 1, minWidth: 0 },
  '& b': { color: gameInk, fontWeight: 800 },
});
