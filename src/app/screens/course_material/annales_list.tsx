/*
 * Lists the papers of one answer under their total, and opens the subject or the model answer of a
 * paper. Texts from the school pass through `ds`, and the items through `objects`, before they are
 * shown. A press travels up from the button through the row to the list, which alone holds the app
 * and asks for the protected file.
 */
import Description from '@mui/icons-material/DescriptionOutlined';
import FactCheck from '@mui/icons-material/FactCheckOutlined';
import HourglassEmpty from '@mui/icons-material/HourglassEmpty';
import Inventory from '@mui/icons-material/Inventory2Outlined';
import Button from '@mui/material/Button';
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { annaleFile, type PastPaper, type PastPapers } from '../../../core/server/endpoints/pupil';
import { objects } from '../../../core/server/readers';
import { ds, joined, plural } from '../../format/texts';
import { named } from '../../kit/buttons';
import type { Icon } from '../../kit/icon';
import { LongList } from '../../kit/long_list';
import { EmptyState } from '../../kit/notices';
import { useOpenProtected } from '../../shared/file_preview/use_open_protected';
import type { AppState } from '../../state/app_state';
import { alpha, fgc, fillc, PK, PRIMARY, tonec } from '../../theme/palette';
import { CourseCard } from './course_parts';
import { wholeNumber } from './courses';

/**
 * Which document of a paper is wanted; the value goes to `annaleFile` unchanged.
 */
type Part = 'SUJET' | 'CORRIGE';

/** The papers that were found. Drawn again for other ones alone: what is typed above must not wait for hundreds. */
export const PaperList = memo(function PaperList({ app, found }: { app: AppState; found: PastPapers }) {
  const openProtected = useOpenProtected(app, 'Connexion nécessaire pour ouvrir cette épreuve.');
  const papers = objects<PastPaper>(found.items);
  // The school's own total comes first, and the items are counted only where it is undefined or
  // null, so a total of 0 is not taken for a missing one. The empty state below depends on the
  // items, not on this number.
  const total = found.total === undefined || found.total === null ? papers.length : wholeNumber(found.total);
  // The text at the end tells the two documents of one paper apart: for id 12, '12 SUJET' and '12
  // CORRIGE'.
  const open = ({ id }: PastPaper, part: Part) =>
    void openProtected(() => annaleFile(app.api!, ds(id), part), `${ds(id)} ${part}`);
  // The `status` role lets a screen reader announce the new total when other papers arrive.
  return (
    <>
      <Total data-testid="annales-total" role="status">
        {`${total} épreuve${plural(total)} trouvée${plural(total)}`}
      </Total>
      {papers.length === 0 ? (
        <EmptyState
          icon={Inventory}
          title="Aucune épreuve"
          text="Essayez un autre mot ou retirez un filtre."
        />
      ) : (
        <CourseCard>
          <LongList items={papers}>
            {(paper) => <Paper key={ds(paper.id)} paper={paper} onOpen={(part) => open(paper, part)} />}
          </LongList>
        </CourseCard>
      )}
    </>
  );
});

function Paper({ paper, onOpen }: { paper: PastPaper; onOpen: (part: Part) => void }) {
  // Only an exact `true` counts for the model answer. Failing that, `corrigeLater` shows a note
  // that it is to come, and with neither the subject's button stands alone.
  const { session, sessionLabel, hasCorrige, corrigeLater } = paper;
  const id = ds(paper.id);
  const title = ds(paper.title);
  const facts = joined(ds(paper.paperTypeLabel), ds(paper.yearLabel));
  return (
    <Row data-testid={`annale-${id}`}>
      <h3>{title}</h3>
      <p>
        {`${facts} · `}
        {session === 'RATTRAPAGE' ? <b>{ds(sessionLabel)}</b> : ds(sessionLabel)}
      </p>
      <div>
        <PartButton
          testId={`annale-sujet-${id}`}
          label="Sujet"
          about={title}
          icon={Description}
          color={PRIMARY}
          background={PK.surface}
          onTap={() => onOpen('SUJET')}
        />
        {hasCorrige === true ? (
          <PartButton
            testId={`annale-corrige-${id}`}
            label="Corrigé type"
            about={title}
            icon={FactCheck}
            color={tonec('#15803D')}
            background={fillc('#EDF8F0')}
            onTap={() => onOpen('CORRIGE')}
          />
        ) : (
          corrigeLater === true && (
            <small>
              <HourglassEmpty />
              Corrigé à venir
            </small>
          )
        )}
      </div>
    </Row>
  );
}

interface PartButtonProps {
  testId: string;
  label: string;
  /** The paper: its words stand in many rows. */
  about: string;
  icon: Icon;
  color: string;
  background: string;
  onTap: () => void;
}

/**
 * The icon is renamed with a capital because JSX would take a lowercase tag for an HTML element.
 * Colours are set inline as they differ between the two buttons; the border is the text colour at
 * 0.35, while its width comes from `Row`.
 */
function PartButton({ testId, label, about, icon: PartIcon, ...look }: PartButtonProps) {
  const { color, background, onTap } = look;
  return (
    <Button
      {...named(label, about)}
      data-testid={testId}
      startIcon={<PartIcon />}
      onClick={onTap}
      style={{ color, backgroundColor: background, borderColor: alpha(color, 0.35) }}
    />
  );
}

const Total = styled('p')({ margin: '0 0 8px', color: PK.sub, fontSize: 14 });

/**
 * A row not yet drawn counts for 132px, so ten of them hold 1320px of scroll; after that the
 * browser remembers the real height. Changing paddings or text sizes calls for a new estimate. The
 * children are styled by tag name, so a tag changed in `Paper` must be changed here too.
 */
const Row = styled('article')({
  // A list may be long: what is out of sight costs nothing.
  contentVisibility: 'auto',
  containIntrinsicSize: 'auto 132px',
  padding: 14,
  '& > h3': { margin: 0, color: PK.ink, fontSize: 17, fontWeight: 800, overflowWrap: 'anywhere' },
  '& > p': { margin: '4px 0 10px', color: PK.sub, fontSize: 14 },
  '& > p > b': { color: fgc('#C2410C') },
  '& > div': { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '8px 10px' },
  '& button': { minHeight: 44, padding: '0 14px', border: '1px solid', borderRadius: 12, fontWeight: 700 },
  '& small': { display: 'flex', alignItems: 'center', gap: 6, color: PK.muted, fontSize: 13.5 },
  '& small > svg': { fontSize: 18 },
});
