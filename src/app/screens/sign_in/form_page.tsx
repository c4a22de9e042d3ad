import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { AppBar } from '../../kit/app_bar';
import { submits } from '../../kit/fields/submits';
import { InView } from '../../kit/in_view';
import { CenteredList } from '../../kit/layout';
import { Callout } from '../../kit/notices';
import { PageBody, PageColumn } from '../../kit/page_frame';

interface FormPageProps {
  title: string;
  /** What stands before the fields. */
  intro: ReactNode;
  /** Why the form was refused. */
  refusal: { title: string; text: string; testId: string } | false;
  children: ReactNode;
  onSubmit: () => void;
}

/** A page that is one form. Its keyboard sends it as soon as its button can. */
export function FormPage({ title, intro, refusal, children, onSubmit }: FormPageProps) {
  return (
    <PageColumn>
      <AppBar title={title} />
      <PageBody>
        <CenteredList maxWidth={560}>
          {intro}
          {refusal && (
            <InView>
              <Callout kind="alerte" title={refusal.title} data-testid={refusal.testId}>
                {refusal.text}
              </Callout>
            </InView>
          )}
          <Form onSubmit={submits(onSubmit)}>{children}</Form>
        </CenteredList>
      </PageBody>
    </PageColumn>
  );
}

const Form = styled('form')({ display: 'grid', gap: 14 });
