/*
 * Shows the latest report card of a child with a button to open it, and the earlier ones as rows
 * below. `reportCardsOf` narrows the documents of the whole family to this child and gives the
 * newest first, so the first is set apart and the rest keep their order. When none is found, the
 * outcome depends on whether the documents could be read and on what the school's summary says.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import Description from '@mui/icons-material/Description';
import History from '@mui/icons-material/History';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdf';
import Badge from '@mui/material/Badge';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import type { PublishedDocument } from '../../../../core/server/endpoints/documents';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import { dateFr } from '../../../format/dates';
import { ds } from '../../../format/texts';
import { Primary } from '../../../kit/buttons';
import { Panel } from '../../../kit/cards';
import { wholeWords } from '../../../kit/cut_text';
import { Hero } from '../../../kit/figures/stat_tiles';
import { Section } from '../../../kit/headings';
import { ListRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { useOpenIssued } from '../../../shared/file_preview/use_open_issued';
import { PK, PRIMARY } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import { reportCardsOf } from '../report_cards';
import type { LayoutProps } from '../view';

interface ReportCardsProps extends Pick<LayoutProps, 'app' | 'family' | 'child'> {
  /** The school tells of one further down: where its document isn't found, nobody says that there is none. */
  published: boolean;
}

/** The documents themselves: the latest report card, and those before it. */
export const ReportCards = memo(({ app, family, child, published }: ReportCardsProps) => {
  // Called before the early returns below, as a hook must run on every render.
  const open = useOpenIssued(app);
  const { children, withoutRight, documents } = family;
  // The children whose grades are withheld count too. Without them, a family with one child on
  // show would look like one with an only child, and a sibling's report card would be listed here.
  // `child` must be the very object found in `children`, since owners are compared by identity.
  const all = reportCardsOf(child, [...children, ...withoutRight], documents.answer ?? []);
  const [latest, ...previous] = all;
  if (!latest) {
    // Three cases without a document: a failed reading shows its problem, published or not; a
    // report card known to be out shows nothing here, as the panel below tells of it; otherwise
    // the sentence says that there is none yet.
    if (published && !documents.problem) return null;
    return (
      <Hero>
        <Facts>
          <Description />
          {documents.problem ? (
            <Unavailable problem={documents.problem} />
          ) : (
            <p>
              Aucun bulletin publié pour le moment. Il apparaîtra ici dès sa publication par l’établissement.
            </p>
          )}
        </Facts>
      </Hero>
    );
  }
  // A document without `openedAt` has not been opened: it gets both the dot and the "Nouveau" tag.
  // The earlier ones carry no such mark.
  return (
    <>
      <Hero>
        <Facts>
          <Badge variant="dot" invisible={Boolean(latest.openedAt)} {...dot}>
            <Description />
          </Badge>
          <div>
            <b>{text(latest.title)}</b>
            <small>{ds(latest.number)}</small>
            <small>{publishedOn(latest)}</small>
          </div>
          {!latest.openedAt && <Tag label="Nouveau" kind="info" />}
        </Facts>
        <Primary
          data-testid="open-bulletin"
          icon={MenuBook}
          label="Consulter le bulletin"
          onTap={() => open(latest)}
        />
      </Hero>
      {previous.length > 0 && (
        <Panel>
          <Section icon={History} title="Bulletins précédents" />
          {previous.map((document) => (
            <ListRow
              key={ds(document.id)}
              start={<PictureAsPdf sx={{ color: StatusColors.alerteFg }} />}
              title={text(document.title)}
              text={publishedOn(document)}
              end={<ChevronRight />}
              onClick={() => open(document)}
            />
          ))}
        </Panel>
      )}
    </>
  );
});

/**
 * The date comes from `createdAt` of the document, the same field that orders the list.
 */
const publishedOn = ({ createdAt }: PublishedDocument) => `Publié le ${dateFr(text(createdAt))}`;

/**
 * `as const` keeps "bottom", "right" and "circular" as literal types; widened to plain strings,
 * the Badge would not accept them.
 */
const dot = {
  anchorOrigin: { vertical: 'bottom', horizontal: 'right' },
  overlap: 'circular',
  sx: { '& .MuiBadge-badge': { backgroundColor: StatusColors.confirmeFg } },
} as const;

/**
 * The last rule reaches the button that comes right after these facts; an element put between the
 * two would take away its margin.
 */
const Facts = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '4px 12px',
  '& svg': { flex: 'none', color: PRIMARY, fontSize: 36 },
  '& > div': wholeWords,
  '& b': { display: 'block', color: PK.ink, fontSize: 16, fontWeight: 800 },
  '& small': { display: 'block', color: PK.sub, fontSize: 13 },
  '& > p': { flex: 1, margin: 0, color: PK.body },
  '& + button': { marginTop: 14 },
});
