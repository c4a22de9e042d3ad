import { styled } from '@mui/material/styles';
import type { ComponentProps } from 'react';
import { submits } from '../../kit/fields/submits';
import { PageColumn } from '../../kit/page_frame';
import { MTop2 } from '../../kit/top_bar';
import { PK } from '../../theme/palette';
import { WelcomeFill } from './welcome_fill';

interface WelcomePageProps extends ComponentProps<typeof MTop2>, ComponentProps<typeof WelcomeFill> {
  /** Makes the page one form. */
  onSubmit?: () => void;
}

/** A page of the connection, the profiles or the settings: a compact bar, and what fills the rest of the screen. */
export function WelcomePage({ title, subtitle, onBack, onSubmit, ...fill }: WelcomePageProps) {
  const content = (
    <>
      <MTop2 title={title} subtitle={subtitle} onBack={onBack} />
      <WelcomeFill maxWidth={560} padding="2px 18px 16px" {...fill} />
    </>
  );
  return (
    <WelcomeColumn as="main">
      {onSubmit ? <Form onSubmit={submits(onSubmit)}>{content}</Form> : content}
    </WelcomeColumn>
  );
}

const Form = styled('form')({ display: 'contents' });

/** The same for a page with a bar of its own. */
export const WelcomeColumn = styled(PageColumn)({ backgroundColor: PK.bg });
