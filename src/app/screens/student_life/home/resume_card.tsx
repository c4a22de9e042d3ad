/*
 * Shows the mission under way with its theme, its place among the decisions and a bar for the
 * progress. It keeps no state, and its button only calls `onGo`.
 */
import { styled } from '@mui/material/styles';
import type { LifeResume, LifeTheme } from '../../../../core/server/endpoints/life_game';
import { whole } from '../../../../core/server/readers';
import { ds, unbroken } from '../../../format/texts';
import { MBtn } from '../../../kit/buttons';
import { LifeCard, lifeAccent, lifeMuted } from '../../../shared/life/life_pieces';
import { fillc } from '../../../theme/palette';
import { ThemeTile } from '../life_theme';

interface ResumeCardProps {
  resume: LifeResume;
  theme: LifeTheme;
  onGo: () => void;
}

/** The mission under way, and how far it is. */
export function ResumeCard({ resume, theme, onGo }: ResumeCardProps) {
  // The bar counts the current decision as half done: 3 of 8 gives 2.5 / 8, so 31.25 %. A total of
  // 0 is replaced by 1 to avoid dividing by zero, and the result is held between 4 % and 100 %.
  const { position, total, minutesLeft } = resume;
  return (
    <LifeCard data-testid="vie-reprise">
      <Line>
        <ThemeTile theme={theme} size={50} />
        <div>
          <b>{ds(resume.title)}</b>
          <small>{unbroken(`Décision ${ds(position)} sur ${ds(total)} · ${ds(minutesLeft)} min`)}</small>
        </div>
        <MBtn label="Reprendre" color={lifeAccent} onTap={onGo} data-testid="vie-reprendre" />
      </Line>
      <Progress part={(whole(position) - 0.5) / (whole(total) || 1)} />
    </LifeCard>
  );
}

/** A little of it always shows. */
const Progress = ({ part }: { part: number }) => (
  <Track>
    <span style={{ width: `${Math.min(Math.max(part, 0.04), 1) * 100}%` }} />
  </Track>
);

/**
 * Where the text cannot keep its 7em, the button wraps to the next row and stays at the right by
 * its automatic margin.
 */
const Line = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '8px 12px',
  '& > div': { flex: '1 1 7em', maxWidth: '100%', overflowWrap: 'break-word' },
  '& b': { display: 'block', fontSize: 15.5, lineHeight: 1.25 },
  '& small': { color: lifeMuted, fontSize: 13 },
  '& > button': { marginLeft: 'auto' },
});

const Track = styled('div')({
  height: 9,
  marginTop: 12,
  overflow: 'hidden',
  borderRadius: 6,
  backgroundColor: fillc('#EFE6DC'),
  '& > span': {
    display: 'block',
    height: '100%',
    borderRadius: 6,
    background: `linear-gradient(90deg, ${fillc('#6A55CF')}, ${fillc('#C27A8E')})`,
  },
});
