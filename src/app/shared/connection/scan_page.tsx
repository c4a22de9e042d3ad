import { styled } from '@mui/material/styles';
import { AppBar } from '../../kit/app_bar';
import { usePage } from '../../navigation/navigator';
import type { PageStack } from '../../navigation/page_stack';
import { CameraScanner } from '../camera/camera_scanner';

interface ScanPageProps {
  title: string;
  /** What to hold before the camera. */
  text: string;
  'data-testid'?: string;
}

/** Reads one QR code: `await navigator.push<string>(<ScanPage …/>)`. */
export function ScanPage({ title, text, ...keyed }: ScanPageProps) {
  const page = usePage<string>();
  return (
    <Page {...keyed}>
      <AppBar title={title} />
      <p>{text}</p>
      <div>
        <CameraScanner instead="revenez à la page précédente" onCode={(code) => page.close(code)} />
      </div>
    </Page>
  );
}

/** What the establishment's configuration QR code holds, for `parseConfigQr`; nothing when the person went back. */
export function scanConfigQr(navigator: PageStack): Promise<string | undefined> {
  return navigator.push<string>(
    <ScanPage
      title="Scanner le QR code"
      text="Visez le QR code « Connecter un téléphone » affiché ou imprimé par l’établissement."
    />,
  );
}

const Page = styled('main')({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  '& > p': { margin: 16, textAlign: 'center' },
  '& > div': { flex: 1, minHeight: 0 },
});
