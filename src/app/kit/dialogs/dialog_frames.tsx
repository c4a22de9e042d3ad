import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { usePage } from '../../navigation/navigator';
import { PK, solidc } from '../../theme/palette';
import { LOW_WINDOW, SIDEWAYS } from '../low_window';

export interface FrameProps {
  title: string;
  children: ReactNode;
  /** Above the title: what kind of thing it is. */
  over?: ReactNode;
  'data-testid'?: string;
}

interface DialogFrameProps extends FrameProps {
  actions: ReactNode;
  /** Above the title, which then stands in the middle. */
  icon?: ReactNode;
}

/** What a dialog shows: `await navigator.dialog(<DialogFrame …/>)`. Its title names it for screen readers. */
export function DialogFrame({ title, children, over, actions, icon, ...keyed }: DialogFrameProps) {
  const { id } = usePage();
  return (
    <Dialog {...keyed} data-centred={icon ? true : undefined}>
      {icon}
      {over}
      <h2 id={id}>{title}</h2>
      <div>{children}</div>
      <footer>{actions}</footer>
    </Dialog>
  );
}

/** What a bottom sheet shows: `await navigator.sheet(<SheetFrame …/>)`. */
export function SheetFrame({ title, children, over, ...keyed }: FrameProps) {
  const { id } = usePage();
  return (
    <Sheet {...keyed}>
      {over}
      <h2 id={id}>{title}</h2>
      {children}
    </Sheet>
  );
}

interface ConfirmDialogProps {
  title: string;
  text: ReactNode;
  /** What the person agrees to, in a word or two. */
  confirm: string;
  cancel?: string;
  /** Something is lost for good. */
  danger?: boolean;
  testIds?: { dialog?: string; cancel?: string; confirm?: string };
}

/** Asks before acting: `if (await navigator.dialog<boolean>(<ConfirmDialog …/>)) …` */
export function ConfirmDialog({ title, text, confirm, cancel = 'Annuler', ...look }: ConfirmDialogProps) {
  const { danger, testIds = {} } = look;
  const page = usePage<boolean>();
  const colours = danger ? { backgroundColor: solidc('#B42318'), color: '#FFFFFF' } : undefined;
  return (
    <DialogFrame
      title={title}
      data-testid={testIds.dialog}
      actions={
        <>
          <Button data-testid={testIds.cancel} onClick={() => page.close()}>
            {cancel}
          </Button>
          <Button
            variant="contained"
            sx={colours}
            data-testid={testIds.confirm}
            onClick={() => page.close(true)}
          >
            {confirm}
          </Button>
        </>
      }
    >
      {text}
    </DialogFrame>
  );
}

const Dialog = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  flex: 'none',
  padding: '22px 24px 0',
  '& > h2': { margin: '0 0 10px', fontSize: 20, fontWeight: 700, color: PK.ink },
  '& > div': { overflow: 'auto', color: PK.body, lineHeight: 1.5 },
  // All else scrolls: beside a long title or large letters, the text would have no room of its own.
  '& > footer': {
    position: 'sticky',
    bottom: 0,
    zIndex: 1,
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 8,
    margin: '8px -24px 0',
    padding: '10px 24px 16px',
    borderTop: `1px solid ${PK.border}`,
    background: 'var(--panel)',
  },
  '&[data-centred]': {
    alignItems: 'center',
    '& > h2': { marginTop: 12, textAlign: 'center', overflowWrap: 'anywhere' },
    '& > div, & > footer': { alignSelf: 'stretch' },
  },
  [SIDEWAYS]: {
    paddingTop: 12,
    '& > footer': { padding: '4px 24px' },
  },
  [LOW_WINDOW]: { '& > footer': { position: 'static' } },
});

const Sheet = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  padding: '0 18px 16px',
  '& > h2': { margin: 0, fontSize: 18, fontWeight: 800, color: PK.ink },
});
