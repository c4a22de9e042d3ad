import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { unbroken } from '../../format/texts';
import { fewLines } from '../../kit/cut_text';
import { InlineBadge } from '../../kit/inline_badge';
import { ListRow } from '../../kit/list_row';
import { PK } from '../../theme/palette';

interface ConversationCardProps {
  start: ReactNode;
  title: string;
  /** With whom or about whom, then the last message. Those that are empty are left out. */
  lines: readonly string[];
  /** On how many lines they may stand. */
  most: number;
  /** How many messages are. */
  unread: number;
  onTap: () => void;
}

/** One of a list of conversations. */
export function ConversationCard({ start, title, lines, most, unread, onTap }: ConversationCardProps) {
  return (
    <Card
      data-unread={unread > 0 || undefined}
      start={start}
      title={title}
      text={<Last style={fewLines(most)}>{unbroken(lines.filter((line) => line !== '').join('\n'))}</Last>}
      end={unread > 0 ? <InlineBadge color="error" badgeContent={unread} /> : <ChevronRight />}
      onClick={onTap}
    />
  );
}

const Card = styled(ListRow)({
  marginBottom: 10,
  padding: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 16,
  backgroundColor: PK.surface,
  '& b': { fontWeight: 600 },
  '&[data-unread] b': { fontWeight: 800 },
});

const Last = styled('span')({ whiteSpace: 'pre-line' });
