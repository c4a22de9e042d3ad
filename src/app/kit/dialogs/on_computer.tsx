/*
 * Opens a bottom sheet saying that a task is done on a computer, with one button to close it.
 * `showOnComputer` is called from outside with the page stack, so it needs no hook; `OnComputer`
 * is drawn inside the sheet and closes it through `usePage`.
 */
import DesktopWindows from '@mui/icons-material/DesktopWindows';
import { styled } from '@mui/material/styles';
import { usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';
import { PK, PRIMARY, pagec } from '../../theme/palette';
import { MBtn } from '../buttons';
import { SheetFrame } from './dialog_frames';

/** Tells that something is done on a computer, and how to find it there: `asked` where its bar understands the label. */
export function showOnComputer(
  navigator: PageStack,
  label: string,
  { sub = '', asked = true } = {},
): Promise<void> {
  // Settles once the sheet is closed, so a caller can wait for it to be read. With the defaults,
  // the extra line is left out and the advice about the bar is shown.
  return navigator.sheet(<OnComputer label={label} sub={sub} asked={asked} />);
}

/**
 * `label` appears in the first sentence and again as the words to type, so it must be what the bar
 * understands whenever `asked` is true.
 */
function OnComputer({ label, sub, asked }: { label: string; sub: string; asked: boolean }) {
  const page = usePage();
  return (
    <SheetFrame title="À faire sur ordinateur" data-testid="on-computer">
      <Line sx={{ marginTop: '4px', fontSize: 13.5, color: PK.text2 }}>
        {`« ${label} » se fait sur ordinateur.`}
      </Line>
      {sub && <Line sx={{ fontSize: 12.5, color: PK.text3 }}>{sub}</Line>}
      {asked && (
        <Where>
          <DesktopWindows />
          {`Sur ordinateur, écrivez « ${label} » dans la barre « Que voulez-vous faire ? ».`}
        </Where>
      )}
      <Agreed>
        <MBtn label="J’ai compris" color={PRIMARY} onTap={() => page.close()} data-testid="on-computer-ok" />
      </Agreed>
    </SheetFrame>
  );
}

/**
 * Size and colour are left to each use, since the two lines differ in both.
 */
const Line = styled('p')({ margin: 0, lineHeight: 1.4 });

const Agreed = styled('div')({ display: 'grid', marginTop: 12 });

const Where = styled('div')({
  display: 'flex',
  gap: 8,
  marginTop: 10,
  padding: 12,
  borderRadius: 12,
  backgroundColor: pagec('#F3F6FB'),
  color: PK.text2,
  fontWeight: 600,
  fontSize: 14,
  lineHeight: 1.4,
  '& svg': { flex: 'none', fontSize: 18, color: PRIMARY },
});
