import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { AppBar } from '../../kit/app_bar';
import { CenteredList } from '../../kit/layout';

interface FormPageProps {
  title: string;
  /** What stands before the fields. */
  intro: ReactNode;
  children: ReactNode;
  onSubmit: () => void;
}

/** A page that is one form. Its keyboard sends it as soon as its button can. */
export function FormPage({ title, intro, children, onSubmit }: FormPageProps) {
  return (
    <>
      <AppBar title={title} />
      <CenteredList maxWidth={560}>
        {intro}
        <Form
          onSubmit={(event) => {
            event.preventDefault();
            onSubmit();
          }}
        >
          {children}
        </Form>
      </CenteredList>
    </>
  );
}

const Form = styled('form')({ display: 'grid', gap: 14 });
