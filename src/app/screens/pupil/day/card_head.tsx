import type { ReactNode } from 'react';
import { SeeAll } from '../../../kit/buttons';
import { CardHeader } from '../../../kit/headings';
import type { Icon } from '../../../kit/icon';
import { PRIMARY } from '../../../theme/palette';

interface CardHeadProps {
  icon: Icon;
  title: string;
  /** Leads to the whole list. */
  all?: () => void;
  allLabel?: string;
  extra?: ReactNode;
}

/** The first line of the cards of the day, each a `Card2`. */
export function CardHead({ icon: CardIcon, title, all, allLabel, extra }: CardHeadProps) {
  return (
    <CardHeader>
      <CardIcon sx={{ color: PRIMARY, fontSize: 21 }} />
      <h2>{title}</h2>
      <div>
        {all && <SeeAll label={allLabel} onTap={all} />}
        {extra}
      </div>
    </CardHeader>
  );
}
