/*
 * Draws the head of the administration page: a round crest, with the establishment's name and
 * place beside it. The crest starts with the initials in the page's primary colour and turns into
 * the logo if its bytes arrive. The hook below asks the app for those bytes, wraps them in an
 * object URL and hands that address back to the component, so an absent or failed logo leaves the
 * initials in place.
 */
import { styled } from '@mui/material/styles';
import { useEffect, useRef, useState } from 'react';
import { adminPagePlace } from '../../../core/rules/admin_page';
import { fewLines } from '../../kit/cut_text';
import type { LocatedAdminPage } from '../../state/admin_pages';
import type { AppState } from '../../state/app_state';
import { solidc } from '../../theme/palette';

/** Whose administration signs in here. */
export function AdminIdentity({ app, located }: { app: AppState; located: LocatedAdminPage }) {
  const logo = useLogo(app, located);
  const { page } = located;
  return (
    <Row>
      <Crest data-testid="admin-crest">
        {logo ? (
          <img src={logo} alt="" />
        ) : (
          <span data-testid="admin-initials" style={{ color: solidc(page.primary) }}>
            {page.initials}
          </span>
        )}
      </Crest>
      <div>
        <h1 data-testid="admin-school">{page.name}</h1>
        <p data-testid="admin-place">{adminPagePlace(page)}</p>
      </div>
    </Row>
  );
}

/** The address of the logo in this page, once it has come. */
function useLogo(app: AppState, located: LocatedAdminPage): string | null {
  // A bound page is described anew at each drawing: its logo is asked for once.
  const first = useRef(located);
  const [logo, setLogo] = useState<string | null>(null);
  useEffect(() => {
    // These two belong to one run of the effect, so its cleanup revokes the address made by that
    // same run.
    let address: string | null = null;
    let shown = true;
    const show = (bytes: Uint8Array<ArrayBuffer> | null) => {
      // Bytes that come after the cleanup are dropped before an address is made, since nothing
      // would be left to revoke it.
      if (!bytes || !shown) return;
      address = URL.createObjectURL(new Blob([bytes]));
      setLogo(address);
    };
    // The empty rejection handler keeps a failed request from surfacing as an unhandled rejection:
    // the state stays null.
    app.adminPages.logo(first.current).then(show, () => {});
    return () => {
      shown = false;
      // An object URL keeps its blob in memory until it is revoked.
      if (address) URL.revokeObjectURL(address);
    };
  }, [app]);
  return logo;
}

const SERIF = 'Georgia, "Noto Serif", serif, "Times New Roman"';

const Row = styled('header')({
  display: 'flex',
  alignItems: 'center',
  gap: 14,
  '& > div:last-child': { minWidth: 0 },
  '& h1': {
    ...fewLines(3),
    margin: 0,
    fontFamily: SERIF,
    fontSize: 27,
    fontWeight: 400,
    lineHeight: 1.15,
  },
  '& p': { margin: '4px 0 0', fontSize: 13.5, opacity: 0.85 },
});

/**
 * A disc 58 wide holds a square of side 58 / √2, about 41.01, hence the 41 of the image: change
 * the two together.
 */
const Crest = styled('div')({
  display: 'grid',
  placeItems: 'center',
  flex: 'none',
  width: 58,
  height: 58,
  overflow: 'hidden',
  borderRadius: '50%',
  backgroundColor: '#FFFFFF',
  fontFamily: SERIF,
  fontSize: 21,
  fontWeight: 700,
  // The largest square that the disc holds whole.
  '& img': { width: 41, height: 41, objectFit: 'contain' },
});
