import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { PK } from '../../theme/palette';
import { StepHeader } from './step_header';

/** One step of the addition. Its last block, a `footer`, stands at the bottom of the page. */
export function StepForm({ current, children }: { current: 0 | 1 | 2; children: ReactNode }) {
  return (
    <Form onSubmit={(event) => event.preventDefault()}>
      <StepHeader current={current} />
      {children}
    </Form>
  );
}

const Form = styled('form')({
  display: 'flex',
  flexDirection: 'column',
  gap: 11,
  flex: '1 0 auto',
  '& > p': { margin: 0, color: PK.text2, fontSize: 13.5, lineHeight: 1.4 },
  '& > footer': { display: 'flex', flexDirection: 'column', gap: 11, marginTop: 'auto' },
});
