/*
 * Draws the card at the head of one evaluation: subject and class, date, scale, status, three
 * figures of the class and how many grades are entered. It keeps no state and works from its two
 * props, whose raw values pass through readers before they are formatted. Being memoized, it is
 * skipped when its parent renders again with the same record and the same number of pupils.
 */
import { styled } from '@mui/material/styles';
import { memo } from 'react';
import { evaluationType } from '../../../../core/rules/grades';
import type { EvaluationRecord, EvaluationStats } from '../../../../core/server/endpoints/evaluations';
import { count, numberOrNull, object, text } from '../../../../core/server/readers';
import { num } from '../../../format/amounts';
import { dateFr } from '../../../format/dates';
import { joined } from '../../../format/texts';
import { Hero } from '../../../kit/figures/stat_tiles';
import { IconTile } from '../../../kit/icon_tile';
import { FactRow } from '../../../kit/list_row';
import { Tag } from '../../../kit/marks';
import { subjectLook } from '../../../shared/subject_look';
import { inkc, PK, PRIMARY } from '../../../theme/palette';
import { statusLook } from './status';

interface EvaluationHeadProps {
  record: EvaluationRecord;
  /**
   * The size of the class. The grades entered are derived from it: 25 pupils with 23 missing give
   * 2 out of 25.
   */
  pupils: number;
}

/** What was tested, and how the class did. It stands above the grades, and draws no letter typed there. */
export const EvaluationHead = memo(function EvaluationHead({ record, pupils }: EvaluationHeadProps) {
  const { type, heldOn, status, missing } = record;
  const { mean, max, min } = object<EvaluationStats>(record.stats);
  // Here and in the next line, names and values are matched by their place, so both sides must
  // change together.
  const [subject, target, period] = [record.subjectName, record.target, record.periodName].map(text);
  const [scale, coefficient] = [record.maxScore, record.coefficient].map(numberOrNull);
  // In the order of display. `as const` keeps each entry a pair, so that the name stays a string
  // and can serve as the key below.
  const figures = [
    ['Moyenne', mean],
    ['Plus haute', max],
    ['Plus basse', min],
  ] as const;
  return (
    <Hero>
      <FactRow
        start={<IconTile {...subjectLook(subject!)} size={48} />}
        title={joined(target, subject)}
        text={`${joined(`${evaluationType(type)} du ${dateFr(text(heldOn))}`, period)}
Sur ${num(scale)} · coefficient ${num(coefficient)}`}
        end={<Tag {...statusLook(status)} />}
      />
      <Figures>
        {figures.map(([name, value]) => (
          <div key={name}>
            <dt>{name}</dt>
            <dd>{num(numberOrNull(value))}</dd>
          </div>
        ))}
      </Figures>
      <Entered>{`${pupils - count(missing)} note(s) saisie(s) sur ${pupils}`}</Entered>
    </Hero>
  );
});

/**
 * The name comes first in the markup, as a description list wants it, and only the style turns the
 * two round. The tiles share a row evenly and wrap where there is no room for 5em each.
 */
const Figures = styled('dl')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: 8,
  margin: '4px 0 10px',
  '& > div': {
    display: 'flex',
    // The figure above its name.
    flexDirection: 'column-reverse',
    flex: '1 1 5em',
    padding: '8px 4px',
    borderRadius: 12,
    backgroundColor: PK.surface,
    textAlign: 'center',
  },
  '& dt': { color: PK.sub, fontSize: 12 },
  '& dd': { margin: 0, color: inkc(PRIMARY), fontSize: 20, fontWeight: 800 },
});

const Entered = styled('p')({ margin: 0, color: PK.body, fontSize: 13 });
