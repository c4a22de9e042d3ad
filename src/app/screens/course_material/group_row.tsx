/*
 * Draws a subject as a row that leads to its page, with its teachers, its number of documents and
 * a count of what is new. The list uses it plainly, the featured card as a header above the new
 * chapters.
 */
import Calculate from '@mui/icons-material/CalculateOutlined';
import ChevronRight from '@mui/icons-material/ChevronRight';
import MenuBook from '@mui/icons-material/MenuBookOutlined';
import { styled } from '@mui/material/styles';
import type { CourseGroup } from '../../../core/server/endpoints/pupil';
import { text } from '../../../core/server/readers';
import { ds } from '../../format/texts';
import { IconTile } from '../../kit/icon_tile';
import { solidc, tonec } from '../../theme/palette';
import { CourseRow } from './course_parts';
import { groupFacts, wholeNumber } from './courses';

/**
 * A header has another icon and no chevron, but it can still be tapped.
 */
interface GroupRowProps {
  group: CourseGroup;
  /** In the whole list: a subject keeps its colour wherever it shows. */
  place: number;
  /** It stands above its own documents. */
  header?: boolean;
  onTap: () => void;
}

/** A subject, which leads to its documents. */
export function GroupRow({ group, place, header, onTap }: GroupRowProps) {
  // The school may send this as a text or not at all; 0 hides the badge.
  const renewed = wholeNumber(group.newCount);
  return (
    <CourseRow
      data-testid={`cours-groupe-${ds(group.id)}`}
      onClick={onTap}
      start={<IconTile icon={header ? Calculate : MenuBook} color={tones[place % tones.length]!} size={48} />}
      title={text(group.title)}
      text={groupFacts(group)}
      end={
        <>
          {renewed > 0 && <NewCount data-testid={`cours-nouveautes-${ds(group.id)}`}>{renewed}</NewCount>}
          {!header && <ChevronRight />}
        </>
      }
    />
  );
}

/**
 * Taken in turn by place: with six tones, place 7 gives index 1, the second. A place must be 0 or
 * more, since -1 would find no tone.
 */
const tones = ['#2563EB', '#7C3AED', '#0D9488', '#EA580C', '#DB2777', '#16A34A'].map(tonec);

/**
 * A single digit sits in a circle, 26 wide with a radius of 13. Longer numbers widen it into a
 * pill, with 6 pixels kept free on each side.
 */
const NewCount = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  boxSizing: 'border-box',
  minWidth: 26,
  minHeight: 26,
  padding: '0 6px',
  borderRadius: 13,
  backgroundColor: solidc('#DC2626'),
  color: '#FFFFFF',
  fontSize: 13,
  fontWeight: 700,
});
