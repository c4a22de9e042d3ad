/*
 * Lists the places from moreEntries as tappable rows, each with a tinted icon, a title and a line
 * of text. A tap hands the entry's section to open, and the menu itself keeps no state. The
 * adjunct flag only reaches the words of the introduction.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import { styled } from '@mui/material/styles';
import { Panel } from '../../../../kit/cards';
import { PageIntro } from '../../../../kit/headings';
import { IconTile } from '../../../../kit/icon_tile';
import { Scroll } from '../../../../kit/layout';
import { ListRow } from '../../../../kit/list_row';
import { PK, tonec } from '../../../../theme/palette';
import { spaceWords } from '../lecturer_words';
import { moreEntries, type Place } from './places';

/**
 * Given out by position and started again after the eighth: the ninth entry, at index 8, gets the
 * first colour. The modulo keeps the index in range as long as this list is not empty.
 */
const colours = [
  ...['#7C3AED', '#2563EB', '#E07B0A', '#2563EB'],
  ...['#16A34A', '#DB2777', '#0EA5E9', '#64748B'],
];

interface MoreMenuProps {
  adjunct: boolean;
  open: (place: Place) => void;
}

/** The places that have no tab on a phone. */
export function MoreMenu({ adjunct, open }: MoreMenuProps) {
  return (
    <Scroll>
      <PageIntro title="Plus" text={spaceWords(adjunct).more} />
      <Panel sx={{ paddingBlock: 0 }}>
        {moreEntries.map(({ section, icon, label, text }, place) => (
          <Entry
            key={section}
            data-testid={`vmenu-${section}`}
            start={<IconTile icon={icon} color={tonec(colours[place % colours.length]!)} size={44} />}
            title={label}
            text={text}
            end={<ChevronRight />}
            onClick={() => open(section)}
          />
        ))}
      </Panel>
    </Scroll>
  );
}

/**
 * The line is drawn only on a row that follows another, so none stands above the first.
 */
const Entry = styled(ListRow)({ minHeight: 56, '& + &': { borderTop: `1px solid ${PK.line}` } });
