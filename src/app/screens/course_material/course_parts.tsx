import CloudOff from '@mui/icons-material/CloudOffOutlined';
import DownloadDone from '@mui/icons-material/DownloadDone';
import { styled } from '@mui/material/styles';
import { plural } from '../../format/texts';
import { Kick } from '../../kit/headings';
import { ListRow } from '../../kit/list_row';
import { AcadInfo } from '../../kit/notices';
import { fgc, fillc, PK } from '../../theme/palette';

/** The head of a page of course material. */
export function CourseHead({ kicker, title }: { kicker: string; title: string }) {
  return (
    <Head>
      {kicker && <Kick>{kicker}</Kick>}
      <h2>{title}</h2>
    </Head>
  );
}

/** Rows one under the other, with a line between two. */
export const CourseCard = styled('div')({
  overflow: 'hidden',
  marginBottom: 14,
  border: `1px solid ${PK.line}`,
  borderRadius: 18,
  backgroundColor: PK.surface,
  // Twice: a button says that it has no border.
  '&& > * + *': { borderTop: `1px solid ${PK.line}` },
});

/** A subject or a document in it. */
export const CourseRow = styled(ListRow)({
  padding: '12px 14px',
  '& b': { fontSize: 16 },
  '& small': { fontSize: 13.5 },
});

/** Says what can still be read without network. */
export function OfflineNotice({ children, ...keyed }: { children: string; 'data-testid': string }) {
  return (
    <AcadInfo {...keyed} icon={CloudOff} fg={fgc('#8A4B00')}>
      {children}
    </AcadInfo>
  );
}

/** How much of the courses can be read without network. */
export function KeptNote({ count }: { count: number }) {
  const more = plural(count);
  return (
    <AcadInfo data-testid="cours-enregistres" icon={DownloadDone} bg={fillc('#EDF8F0')} fg={fgc('#1E7A46')}>
      {count === 0 ? (
        'Les documents que vous ouvrez sont enregistrés sur ce téléphone et restent lisibles sans connexion.'
      ) : (
        <>
          <b>{`${count} document${more} enregistré${more} sur ce téléphone`}</b> : lisibles sans connexion
        </>
      )}
    </AcadInfo>
  );
}

const Head = styled('header')({
  containerType: 'inline-size',
  marginBottom: 14,
  '& h2': {
    margin: 0,
    color: PK.title,
    fontSize: 28,
    fontWeight: 800,
    lineHeight: 1.2,
    overflowWrap: 'anywhere',
    // Where people enlarge texts: a long word needs the room.
    '@container (max-width: 24ch)': { fontSize: 20 },
  },
});
