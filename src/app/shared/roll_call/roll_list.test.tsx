/*
 * Drives RollList by keyboard over real state, so that a key goes through `onMark` and `marked`
 * and back into the rows. The `output` element has the role "status" and prints the marks to
 * compare.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { marked, startingMarks } from './marks';
import { RollList } from './roll_list';

const students = ['a', 'b', 'c'].map((id) => ({ id, lastName: 'KOUASSI', firstNames: id }));

function Roll() {
  const [marks, setMarks] = useState(() => startingMarks(['a', 'b', 'c']));
  return (
    <>
      <RollList
        students={students}
        marks={marks}
        noteOf={() => ''}
        onMark={(id, status) => setMarks((now) => marked(now, id, status))}
        testId="mark"
      />
      <output>{marks.map(({ status }) => status).join(' ')}</output>
    </>
  );
}

test('by keyboard each person is one stop, and the arrows choose their mark', async () => {
  const screen = await render(<Roll />);
  // For "a", left from PRESENT wraps round to ABSENT; "b" is only passed through; for "c", right
  // twice reaches ABSENT and left comes back to EN_RETARD.
  await userEvent.keyboard('{Tab}{ArrowLeft}{Tab}{Tab}{ArrowRight}{ArrowRight}{ArrowLeft}');
  await expect.element(screen.getByRole('status')).toHaveTextContent('ABSENT PRESENT EN_RETARD');
});
