import Campaign from '@mui/icons-material/CampaignOutlined';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type JsonObject, text } from '../../../../core/server/readers';
import { shortDateFr } from '../../../format/dates';
import { annLook } from '../../../kit/ann_look';
import { SeeAll } from '../../../kit/buttons';
import { Card2 } from '../../../kit/cards';
import { IconTile } from '../../../kit/icon_tile';
import { PK, tonec } from '../../../theme/palette';
import { CardText } from './unavailable';

interface NewsCardProps {
  announcements: readonly JsonObject[];
  onAll: () => void;
}

/** The latest announcements of the school. */
export function NewsCard({ announcements, onAll }: NewsCardProps) {
  const newestFirst = (one: JsonObject, other: JsonObject) =>
    text(other.publishedAt).localeCompare(text(one.publishedAt));
  const latest = announcements.toSorted(newestFirst).slice(0, 3);
  return (
    <Card2
      icon={Campaign}
      color={tonec('#DC2626')}
      title="Dernières nouvelles"
      trailing={<SeeAll label="Voir toutes" onTap={onAll} />}
    >
      {latest.length === 0 && (
        <CardText>
          Aucune annonce pour le moment. Les informations de l’établissement apparaîtront ici dès leur
          publication.
        </CardText>
      )}
      {latest.map(({ id, category, title, body, readAt, publishedAt }) => (
        <Row key={text(id)} onClick={onAll}>
          <IconTile {...annLook(category)} size={40} />
          <span>
            <b style={{ fontWeight: readAt ? 700 : 800 }}>{text(title)}</b>
            <small>{text(body).replace(/\s+/g, ' ')}</small>
          </span>
          <time>{shortDateFr(text(publishedAt))}</time>
        </Row>
      ))}
    </Card2>
  );
}

const Row = styled(ButtonBase)({
  gap: 10,
  width: '100%',
  padding: '8px 0',
  textAlign: 'left',
  '& > span:nth-of-type(2)': { flex: 1, minWidth: 0 },
  '& b': { display: 'block', color: PK.ink },
  '& small': {
    display: 'block',
    overflow: 'hidden',
    color: PK.body,
    fontSize: 12.5,
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  },
  '& time': { flex: 'none', color: PK.muted, fontSize: 12 },
});
