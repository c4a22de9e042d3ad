import CloudOff from '@mui/icons-material/CloudOffOutlined';
import { styled } from '@mui/material/styles';
import { Kick } from '../../kit/headings';
import { AcadInfo } from '../../kit/notices';
import { fgc, PK } from '../../theme/palette';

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
  '& > * + *': { borderTop: `1px solid ${PK.line}` },
});

/** Says what can still be read without network. */
export function OfflineNotice({ children, ...keyed }: { children: string; 'data-testid': string }) {
  return (
    <AcadInfo {...keyed} icon={CloudOff} fg={fgc('#8A4B00')}>
      {children}
    </AcadInfo>
  );
}

const Head = styled('header')({
  marginBottom: 14,
  '& h2': {
    margin: 0,
    color: PK.title,
    fontSize: 28,
    fontWeight: 800,
    lineHeight: 1.2,
    overflowWrap: 'anywhere',
  },
});
