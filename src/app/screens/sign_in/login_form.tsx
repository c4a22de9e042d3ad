import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { submits } from '../../kit/fields/submits';
import type { LoginState } from './login_state';

/** The fields of one step; the keyboard's own key sends them as the button does. */
export function LoginForm({ login, children }: { login: LoginState; children: ReactNode }) {
  return <Form onSubmit={submits(() => void login.submit())}>{children}</Form>;
}

const Form = styled('form')({ display: 'grid', gap: 12 });
