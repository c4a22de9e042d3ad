/*
 * Lists the periods of a child's summary, each with the status of its report card and a download
 * button. Each row works out from the status, the report card and the right to download whether
 * the button opens the document or gives a reason for refusing. A failed reading shows its problem
 * in place of the sentence that there are no periods.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import Download from '@mui/icons-material/Download';
import IconButton from '@mui/material/IconButton';
import { styled } from '@mui/material/styles';
import Tooltip from '@mui/material/Tooltip';
import { memo } from 'react';
import type { ChildSummary, PeriodSummary, ReportCard } from '../../../core/server/endpoints/grades';
import { isObject, object, objects, text } from '../../../core/server/readers';
import { Unavailable } from '../../exchange/unavailable';
import { dateFr } from '../../format/dates';
import { classeEtSerie, ds, joined } from '../../format/texts';
import { Card2 } from '../../kit/cards';
import { IconTile } from '../../kit/icon_tile';
import { FactRow } from '../../kit/list_row';
import { Tag } from '../../kit/marks';
import { Nothing } from '../../kit/notices';
import { lookIn } from '../../kit/tag_look';
import { useSnack } from '../../navigation/messenger_host';
import { useOpenIssued } from '../../shared/file_preview/use_open_issued';
import type { AppState } from '../../state/app_state';
import { PK, PRIMARY } from '../../theme/palette';
import { StatusColors } from '../../theme/status_colors';
import type { KnownSummary } from './family_grades';

/** The report card of each period of the year, the last one first. */
export const ReportCardsPanel = memo(({ app, summary, problem }: KnownSummary & { app: AppState }) => {
  // Relies on the school sending the periods in the order of the year: first, second, third become
  // third, second, first. `toReversed` makes a new array, so the summary shared with other blocks
  // keeps its order. A row exists only where the summary does, hence `summary!` below.
  const periods = objects<PeriodSummary>(summary?.periods).toReversed();
  return (
    <Card2 icon={Description} title="Derniers bulletins">
      {typeof summary?.seriesCode === 'string' && (
        <Small data-testid="bulletins-serie">{`Classe : ${classeEtSerie(summary) ?? ''}`}</Small>
      )}
      {problem && <Unavailable problem={problem} />}
      {!problem && periods.length === 0 && <Nothing>Aucune période pour cette année.</Nothing>}
      {periods.map((period) => (
        <PeriodRow key={ds(period.id)} app={app} summary={summary!} period={period} />
      ))}
    </Card2>
  );
});

/**
 * The keys are the status codes as the school sends them.
 */
const reportCardStatus = lookIn([
  ['PUBLIE', { label: 'Publié', kind: 'success' }],
  ['EN_ATTENTE', { label: 'En attente', kind: 'warning' }],
  ['NON_PUBLIE', { label: 'Non publié', kind: '' }],
]);

const NOT_OPEN = 'Téléchargement non ouvert à votre compte';
const NOT_YET = 'Bulletin pas encore publié';

interface PeriodRowProps {
  app: AppState;
  summary: ChildSummary;
  period: PeriodSummary;
}

function PeriodRow({ app, summary, period }: PeriodRowProps) {
  const open = useOpenIssued(app);
  const { id, name, status, bulletin } = period;
  // `bulletin` may be missing; the two fields are then read from what `object` gives in its place.
  const { publishedAt, documentId } = object<ReportCard>(bulletin);
  // The status alone decides, not the presence of a publication date.
  const published = status === 'PUBLIE';
  // The right must be exactly `true`: left out, it counts as refused. A published card with
  // `canDownload` false gives NOT_OPEN, one with status EN_ATTENTE gives NOT_YET, and a published
  // one with the right gives null, so the button opens it.
  const downloadable = published && isObject(bulletin) && summary.canDownload === true;
  const color = published ? StatusColors.alerteFg : StatusColors.infoFg;
  // The publication date is added only when there is one. Opening needs no more than the id of the
  // document, as the row has no document of its own.
  return (
    <FactRow
      start={<IconTile icon={Description} color={color} size={38} />}
      title={`Bulletin - ${text(name)}`}
      text={
        <Facts>
          {joined(text(summary.yearLabel), text(publishedAt) && `publié le ${dateFr(text(publishedAt))}`)}
          <Tag {...reportCardStatus(status)} />
        </Facts>
      }
      end={
        <DownloadButton
          data-testid={`bulletin-${ds(id)}`}
          refusal={downloadable ? null : published ? NOT_OPEN : NOT_YET}
          onTap={() => open({ id: documentId })}
        />
      }
    />
  );
}

interface DownloadButtonProps {
  /** Why it does nothing. */
  refusal: string | null;
  /**
   * Called only when there is no refusal.
   */
  onTap: () => void;
  'data-testid': string;
}

/** One that does nothing can still be touched, to say why: a finger and a screen reader find no tooltip. */
function DownloadButton({ refusal, onTap, ...keyed }: DownloadButtonProps) {
  const snack = useSnack();
  // `aria-disabled` instead of `disabled`: a disabled button gets no click, so the reason could
  // never be shown. The tooltip's title also names the button, which has only an icon: a refused
  // one is thus announced by its reason.
  return (
    <Tooltip title={refusal ?? 'Télécharger le bulletin'}>
      <IconButton
        {...keyed}
        aria-disabled={refusal !== null}
        onClick={refusal ? () => snack.show(refusal) : onTap}
        sx={{ color: refusal ? PK.faint : PRIMARY }}
      >
        <Download />
      </IconButton>
    </Tooltip>
  );
}

const Small = styled('p')({ margin: '0 0 4px', color: PK.muted, fontSize: 12.5 });

const Facts = styled('span')({ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '4px 8px' });
