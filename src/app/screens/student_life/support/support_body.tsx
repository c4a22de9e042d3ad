/*
 * Shows the people and places a student can turn to, loaded through LifeLoad and then laid out as
 * one list. The list runs from a general word to one card for each resource, the trusted person,
 * the emergency line and a note on privacy. The body brings no frame of its own, so it can stand
 * as a tab as well as inside a page. Values from the answer go through ds before they are shown or
 * used in a key.
 */
import Emergency from '@mui/icons-material/EmergencyOutlined';
import EventAvailable from '@mui/icons-material/EventAvailableOutlined';
import FavoriteBorder from '@mui/icons-material/FavoriteBorder';
import Place from '@mui/icons-material/PlaceOutlined';
import Schedule from '@mui/icons-material/Schedule';
import { styled } from '@mui/material/styles';
import {
  type LifeResource,
  type LifeSupport,
  lifeSupport,
} from '../../../../core/server/endpoints/life_game';
import { objects } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import type { Icon } from '../../../kit/icon';
import { IconTile } from '../../../kit/icon_tile';
import { LifeCard, LifeHeader, LifeNote, lifeMuted } from '../../../shared/life/life_pieces';
import type { AppState } from '../../../state/app_state';
import { fgc, fillc, tonec } from '../../../theme/palette';
import { LifeList } from '../life_frame';
import { LifeLoad } from '../life_load';
import { lifeIcon } from '../life_theme';

interface VieSupportBodyProps {
  app: AppState;
}

/**
 * Shared by the header given to LifeLoad and by the one drawn with the answer, so the heading
 * reads the same once the subtitle joins it.
 */
const title = 'Besoin d’en parler ?';

/** To whom a student can turn. */
export function VieSupportBody({ app }: VieSupportBodyProps) {
  return (
    <LifeLoad app={app} title={title} load={lifeSupport} header={<LifeHeader title={title} />}>
      {(support) => <Support support={support} />}
    </LifeLoad>
  );
}

/**
 * Drawn only with a loaded answer. The resources pass through the objects reader before they are
 * mapped, while the cards for the trusted person and for emergencies are drawn whatever the list
 * holds, so an empty list still leaves the student somewhere to turn.
 */
function Support({ support }: { support: LifeSupport }) {
  return (
    <>
      <LifeHeader title={title} subtitle={ds(support.schoolName)} />
      <LifeList data-testid="vie-soutien">
        <Muted>Parler à quelqu’un peut aider. Ce parcours ne remplace pas un professionnel.</Muted>
        {objects<LifeResource>(support.resources).map((resource) => (
          <Resource key={ds(resource.id)} resource={resource} />
        ))}
        <LifeCard data-testid="vie-confiance">
          <h2>
            <FavoriteBorder sx={{ color: tonec('#BE185D') }} />
            Une personne de confiance
          </h2>
          <Said>{ds(support.trustedPerson)}</Said>
          <Muted>Vous pouvez commencer simplement : « J’ai besoin d’en parler à quelqu’un. »</Muted>
        </LifeCard>
        <LifeNote
          data-testid="vie-urgence"
          icon={Emergency}
          fg={fgc('#8A4B0F')}
          bg={fillc('#FDF0E2')}
        >{`Urgence : ${ds(support.emergency)}`}</LifeNote>
        <Muted>Consulter cette page n’est pas enregistré.</Muted>
      </LifeList>
    </>
  );
}

function Resource({ resource }: { resource: LifeResource }) {
  const { id, icon, title: name, description, place, hours, contact } = resource;
  // Pairs each icon with its value in a fixed order: place, hours, contact. As the rows never move
  // or change in number, their position can serve as key. A new row needs only a new pair here.
  const facts: [Icon, unknown][] = [
    [Place, place],
    [Schedule, hours],
    [EventAvailable, contact],
  ];
  // The resource's id ends the test id, so each card can be found by itself. An empty description
  // leaves no paragraph behind.
  return (
    <LifeCard data-testid={`vie-ressource-${ds(id)}`}>
      <Whole>
        <IconTile icon={lifeIcon(icon)} color={tonec('#0F766E')} size={46} />
        <div>
          <b>{ds(name)}</b>
          {ds(description) && <Muted>{ds(description)}</Muted>}
          {facts.map(([FactIcon, fact], line) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: always the same three.
            <Fact key={line}>
              <FactIcon />
              <span>{ds(fact)}</span>
            </Fact>
          ))}
        </div>
      </Whole>
    </LifeCard>
  );
}

const Muted = styled('p')({ color: lifeMuted, fontSize: 14 });

/**
 * Marked important so that ordinary paragraph margins set by a surrounding style don't win over
 * it.
 */
const Said = styled('p')({ margin: '8px 0 !important' });

/**
 * Without minWidth 0, a flex child refuses to become narrower than its longest word; with it, the
 * text column shrinks beside the icon and long words break instead of widening the card.
 */
const Whole = styled('div')({
  display: 'flex',
  gap: 12,
  '& > div': { flex: 1, minWidth: 0, overflowWrap: 'anywhere' },
  '& b': { fontSize: 15.5 },
});

/**
 * Place, hours and contact can be selected, so that a number or an address can be copied even
 * where the surroundings turn selection off.
 */
const Fact = styled('div')({
  display: 'flex',
  gap: 8,
  marginTop: 6,
  fontSize: 14,
  userSelect: 'text',
  '& > svg': { flex: 'none', color: lifeMuted, fontSize: 18 },
});
