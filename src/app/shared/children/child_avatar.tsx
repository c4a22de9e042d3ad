/*
 * Draws a round badge with a face icon in colours that depend on the child's `sex`. The value is
 * read as text and looked up in a table with two codes, and what the table lacks gets a grey
 * person icon.
 */
import Face3 from '@mui/icons-material/Face3';
import Face6 from '@mui/icons-material/Face6';
import Person from '@mui/icons-material/Person';
import { styled } from '@mui/material/styles';
import type { Child } from '../../../core/rules/children';
import { text } from '../../../core/server/readers';
import { tonec } from '../../theme/palette';

const neutral = { icon: Person, color: '#4B5563', background: '#E5E7EB' };

const looks = new Map([
  ['F', { icon: Face3, color: '#BE185D', background: '#FCE7F3' }],
  ['M', { icon: Face6, color: '#1D4ED8', background: '#DBEAFE' }],
]);

/** A girl, a boy, or neither, where no photo is shown. */
export function ChildAvatar({ child }: { child: Child }) {
  // `get` gives undefined for a key other than exactly `F` or `M`; `neutral` then steps in, so
  // there is always a look to take apart.
  const { icon: Face, color, background } = looks.get(text(child.sex)) ?? neutral;
  return (
    <Disc aria-hidden sx={{ color: tonec(color), backgroundColor: tonec(background) }}>
      <Face />
    </Disc>
  );
}

const Disc = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 44,
  height: 44,
  borderRadius: '50%',
  '& svg': { fontSize: 27.28 },
});
