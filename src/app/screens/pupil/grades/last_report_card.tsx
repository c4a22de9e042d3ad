/*
 * Offers the newest report card for opening, or explains why there is none. lastReported picks the
 * period from the loaded summary; without one, a callout shows either the loading problem or a
 * note that the report card will appear once published. With one, the card names the period and
 * its date, and the button passes the report card to the function from useOpenReportCard. A
 * problem isn't shown when a report card is known.
 */
import Description from '@mui/icons-material/Description';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { lastReported } from '../../../../core/rules/grades';
import { text } from '../../../../core/server/readers';
import { Unavailable } from '../../../exchange/unavailable';
import type { Reload } from '../../../exchange/use_page_load';
import { dateFr } from '../../../format/dates';
import { Primary } from '../../../kit/buttons';
import { IconTile } from '../../../kit/icon_tile';
import { Tag } from '../../../kit/marks';
import { Callout } from '../../../kit/notices';
import type { AppState } from '../../../state/app_state';
import { PK } from '../../../theme/palette';
import { StatusColors } from '../../../theme/status_colors';
import type { PupilGrades } from './pupil_grades';
import { useOpenReportCard } from './use_open_report_card';

interface LastReportCardProps extends Pick<PupilGrades, 'summary'> {
  app: AppState;
  /**
   * Passed on to useOpenReportCard and not called here. It should stay the same function between
   * drawings, or memo can't spare any.
   */
  reload: Reload<PupilGrades>;
}

/** The newest report card, to open. */
export const LastReportCard = memo(({ app, reload, summary: { answer, problem } }: LastReportCardProps) => {
  // Called before the early return below, since React needs the same hooks in the same order at
  // each drawing, with or without a report card.
  const open = useOpenReportCard(app, reload);
  const period = lastReported(answer);
  if (!period) {
    return (
      <Callout data-testid="notes-last-bulletin" kind="aide" title="Bulletin">
        {problem ? (
          <Unavailable problem={problem} />
        ) : (
          'Ton bulletin apparaîtra ici dès sa publication par l’établissement.'
        )}
      </Callout>
    );
  }
  const { publishedAt, openedAt } = period.bulletin;
  // A report card without an opening date is tagged as new.
  return (
    <Card data-testid="notes-last-bulletin">
      <Facts>
        <IconTile icon={Description} color={StatusColors.confirmeFg} size={46} />
        <div>
          <b>{`Bulletin - ${text(period.name)}`}</b>
          <small>{`Publié le ${dateFr(text(publishedAt))}`}</small>
        </div>
        {!openedAt && <Tag label="Nouveau" kind="info" />}
      </Facts>
      <Primary
        data-testid="student-bulletin"
        icon={MenuBook}
        label="Ouvrir mon bulletin"
        onTap={() => open(period.bulletin)}
      />
    </Card>
  );
});

const Card = styled('section')({
  padding: 16,
  borderRadius: 16,
  backgroundColor: StatusColors.confirmeBg,
});

/**
 * The text asks for at least 8em, so on a narrow card the tag moves to the next line instead of
 * squeezing the name.
 */
const Facts = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  marginBottom: 14,
  '& > div': { flex: '1 1 8em', minWidth: 0 },
  '& b': { display: 'block', color: PK.ink, fontSize: 16, fontWeight: 800 },
  '& small': { color: PK.body, fontSize: 13 },
});
