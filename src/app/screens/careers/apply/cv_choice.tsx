/*
 * Offers the CVs as one group of radio rows, those made here first and then the student's files,
 * with a button to import another. A row's value is a single string, so the choice is encoded with
 * the prefix `madeHere` on the way in and decoded on the way out. The choice itself lives in the
 * parent and comes back as `chosen`.
 */
import Article from '@mui/icons-material/ArticleOutlined';
import FileUpload from '@mui/icons-material/FileUploadOutlined';
import PictureAsPdf from '@mui/icons-material/PictureAsPdfOutlined';
import { styled } from '@mui/material/styles';
import { dateFr } from '../../../format/dates';
import { ds, joined } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { RadioRows } from '../../../kit/fields/radio_rows';
import { Waiting } from '../../../kit/notices';
import { GameTitle } from '../../../shared/game/game_pieces';
import { PK } from '../../../theme/palette';
import { CareersError, careersBlue, careersRed } from '../careers_pieces';
import { type ChosenCv, type Cvs, documentSize } from './application';

interface CvChoiceProps {
  loading: boolean;
  /** Why the student's files could not be read. */
  failure: string | null;
  cvs: Cvs;
  chosen: ChosenCv | null;
  onChoose: (cv: ChosenCv) => void;
  /** Without it a file is on its way. */
  onImport: (() => void) | false;
}

/** Those made here and the student's files may bear the same identifier. */
const madeHere = 'cv ';

export function CvChoice({ loading, failure, cvs, chosen, onChoose, onImport }: CvChoiceProps) {
  const { versions, files } = cvs;
  // Same order as in `cvAmong`, so the CV proposed by default is the first row.
  const rows = [
    ...versions.map(({ id, title, templateLabel }) => ({
      value: `${madeHere}${ds(id)}`,
      title: ds(title),
      text: `Mon CV · modèle ${ds(templateLabel)} · PDF créé à l’envoi`,
      icon: Article,
      'data-testid': `opp-cv-genere-${ds(id)}`,
    })),
    ...files.map((file) => ({
      value: ds(file.id),
      title: ds(file.filename),
      text: joined('Mes documents', dateFr(ds(file.createdAt)), documentSize(file)),
      icon: PictureAsPdf,
      'data-testid': `opp-cv-${ds(file.id)}`,
    })),
  ];
  // Must be built just as the rows build theirs, or no row shows as chosen: version 2 gives 'cv 2'
  // and file 2 gives '2'.
  const value = chosen === null ? '' : 'version' in chosen ? `${madeHere}${chosen.version}` : chosen.file;
  // Undoes the encoding: 'cv 2' becomes `{ version: '2' }` and '2' becomes `{ file: '2' }`. This
  // needs file identifiers that never start with the prefix.
  const choose = (row: string) =>
    onChoose(row.startsWith(madeHere) ? { version: row.slice(madeHere.length) } : { file: row });
  // The rows stay during loading and after a failure, so a CV just imported can still be chosen.
  // The hint waits for both to be over, since only then is an empty list known to be empty.
  return (
    <>
      <Owed>Votre CV</Owed>
      {loading && <Waiting />}
      {failure !== null && <CareersError>{failure}</CareersError>}
      <RadioRows name="Votre CV" rows={rows} value={value} onChange={choose} />
      {!loading && failure === null && rows.length === 0 && (
        <Hint>
          Aucun CV dans « Mes documents » pour le moment : importez-en un ci-dessous (PDF, 2 Mo au plus).
        </Hint>
      )}
      <MBtn
        ghost
        icon={FileUpload}
        color={careersBlue}
        label="Importer un autre CV depuis le téléphone"
        onTap={onImport}
        data-testid="opp-importer-cv"
      />
    </>
  );
}

/** The title of what an application can't do without. */
export function Owed({ children }: { children: string }) {
  // The star is hidden from screen readers, which get the title alone.
  return (
    <GameTitle>
      {children}
      <span aria-hidden style={{ color: careersRed }}>
        {'  *'}
      </span>
    </GameTitle>
  );
}

const Hint = styled('p')({ margin: '0 0 8px', color: PK.sub, fontSize: 15 });
