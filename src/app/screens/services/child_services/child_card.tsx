/*
 * Draws one child of a family as a card: photo, name, class and enrolment on top, a grid of
 * service tiles below. The child's services arrive as loosely typed data and go through the
 * readers before use. The card decides nothing about a service; a tap on a tile goes back to the
 * parent through its callbacks, together with the entry concerned.
 */
import { styled } from '@mui/material/styles';
import { kidLabel } from '../../../../core/rules/children';
import type { ServedChild, ServiceEntry } from '../../../../core/server/endpoints/services';
import { objects, text } from '../../../../core/server/readers';
import { ds } from '../../../format/texts';
import { Panel } from '../../../kit/cards';
import { Grid } from '../../../kit/layout';
import { Tag } from '../../../kit/marks';
import { Nothing } from '../../../kit/notices';
import { KidPhoto } from '../../../shared/children/kid_photo';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { useIsWide } from '../../../use_is_wide';
import { ServiceTile } from './service_tile';

interface ChildCardProps {
  app: AppState;
  child: ServedChild;
  onDetails: (entry: ServiceEntry) => void;
  onEnrol: (entry: ServiceEntry) => void;
}

/** A child with every service that the school opened for it. */
export function ChildCard({ app, child, onDetails, onEnrol }: ChildCardProps) {
  const tablet = useIsWide(600);
  const services = objects<ServiceEntry>(child.services);
  // The two flags treat a missing value differently: a photo is expected only when hasPhoto is
  // exactly true, while the enrolment tag disappears only when enrolled is exactly false. Tiles
  // are keyed by their service, so a service should come once per child.
  return (
    <Card>
      <Head>
        <KidPhoto
          app={app}
          studentId={ds(child.id)}
          name={text(child.name)}
          hasPhoto={child.hasPhoto === true}
          size={tablet ? 72 : 52}
        />
        <div>
          <h2>{kidLabel(child)}</h2>
          <p>{text(child.classCode) || 'Classe non renseignée'}</p>
          {child.enrolled !== false && <Tag label="Inscrit dans l’établissement" kind="success" />}
        </div>
      </Head>
      {services.length === 0 && (
        <Nothing>Aucun service n’est ouvert par l’établissement de votre enfant.</Nothing>
      )}
      <Grid minTile={tablet ? 190 : 150} gap={10} most={4}>
        {services.map((entry) => (
          <ServiceTile
            key={ds(entry.service)}
            child={child}
            entry={entry}
            onDetails={() => onDetails(entry)}
            onEnrol={() => onEnrol(entry)}
          />
        ))}
      </Grid>
    </Card>
  );
}

/** Leaves two tiles a place beside each other on the narrowest phones. */
const Card = styled(Panel)({ padding: 12 });

/**
 * The text beside the photo may shrink below its natural width thanks to the minimum of 0. Without
 * it a long name would push the card wider instead of breaking.
 */
const Head = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  marginBottom: 12,
  '& > div': { minWidth: 0 },
  '& h2': { margin: 0, color: PK.title, fontSize: 17, fontWeight: 800, overflowWrap: 'anywhere' },
  '& p': { margin: '2px 0 6px', color: PK.sub, fontSize: 13.5 },
});
